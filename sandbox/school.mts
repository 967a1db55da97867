import type { PermissionSet } from '../src/core/api/permissions.ts'
import type { User } from '../src/core/api/session.ts'
import { seedPeople } from './seeds/people.mts'
import { permissionSetOf } from './seeds/permissions.mts'

export type Mail = { to: string; subject: string; text: string }

function seed() {
  const people = seedPeople()
  return {
    people,
    permissions: new Map<string, PermissionSet>(
      people.map(({ _id, role }) => [_id, permissionSetOf(_id, role.name)] as const),
    ),
    mails: [] as Mail[],
    /** Who holds which session token. */
    sessions: new Map<string, User['_id']>(),
  }
}

/** All records of the school. They live in memory and begin anew at each start. */
export const school = seed()

export const resetSchool = () => Object.assign(school, seed())
