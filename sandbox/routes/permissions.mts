import type { PermissionSet } from '../../src/core/api/permissions.ts'
import { isAdministrator } from '../people.mts'
import { guarded, mayDo, Refusal } from '../rest.mts'
import { school } from '../school.mts'

/** Whose set it is: a role's or one person's. */
function findOwner(id: unknown) {
  const role = school.roles.find(({ _id }) => _id === id)
  const person = school.people.find(({ _id }) => _id === id)
  const roleName = role?.name ?? person?.role.name
  return roleName && { role, person, right: `permission.update.${roleName}` }
}

guarded('GET /permission_set/access_matrices', ({ query }, user) => {
  const id = query.get('permissionable_id')
  const owner = findOwner(id)
  if (!owner) throw new Refusal(404, 'There are no such permissions.')
  if (owner.person !== user && !isAdministrator(user) && !mayDo(user, owner.right))
    throw new Refusal(403, 'You are not allowed to see these permissions.')
  return { permission_set: school.permissions.get(id!)! }
})

type Sent = {
  permissionable_type?: string
  permissions_attributes?: {
    name: string
    position?: number
    actions_attributes: { _id: string; enabled?: boolean }[]
  }[]
}

guarded('PUT /permission_set/:id', ({ params, body }, user) => {
  const [ownerId, set] =
    [...school.permissions].find(([, { permission_set_id }]) => permission_set_id === params.id) ?? []
  const owner = findOwner(ownerId)
  if (!set || !owner) throw new Refusal(404, 'There are no such permissions.')
  if (!mayDo(user, owner.right)) throw new Refusal(403, 'You are not allowed to change these permissions.')

  const { permissionable_type, permissions_attributes = [] } = (body?.permission_set ?? {}) as Sent
  const isWhole =
    permissionable_type === set.permissionable_type &&
    permissions_attributes.every(({ name, position }) =>
      set.permissions.some(module => module.name === name && module.position === position),
    )
  if (!isWhole) throw new Refusal(422, 'The permissions have to come back as they were read.')

  const sent = new Map(
    permissions_attributes.flatMap(({ actions_attributes }) =>
      actions_attributes.map(({ _id, enabled = false }) => [_id, enabled]),
    ),
  )
  const changes = new Map<string, boolean>()
  for (const action of actionsOf(set)) {
    const enabled = sent.get(action._id) ?? action.enabled
    if (enabled !== action.enabled) changes.set(action.name, enabled)
    action.enabled = enabled
  }
  // Whoever has the role gets what has changed, and keeps what is their own.
  const members = owner.role ? school.people.filter(({ role }) => role.name === owner.role!.name) : []
  for (const action of members.flatMap(({ _id }) => actionsOf(school.permissions.get(_id)!)))
    action.enabled = changes.get(action.name) ?? action.enabled
  return {}
})

const actionsOf = ({ permissions }: PermissionSet) => permissions.flatMap(({ actions }) => actions)
