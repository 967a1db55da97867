import type { Role, User } from '../../src/core/api/users.ts'
import { isStaff, nameOf, roomById } from '../families.mts'
import { finds, pageOf, passes, readList } from '../lists.mts'
import { isListed, showPersonRow, showTeacher } from '../people.mts'
import { guarded, mayDo, Refusal } from '../rest.mts'
import { school } from '../school.mts'

function findPeople(role: User['role']['name'], { search, filter }: ReturnType<typeof readList>) {
  return school.people.filter(
    person =>
      person.role.name === role &&
      isListed(person, filter.state) &&
      finds(search, `${nameOf(person.profile)} ${person.email}`),
  )
}

const lists = { admins: 'admin', parents: 'parent', authorized_pickups: 'authorized_pickup' } as const
for (const [list, role] of Object.entries(lists)) {
  const rights = [`user.view.${role}`, ...(role === 'parent' ? ['lead.create', 'lead.update'] : [])]
  guarded(`GET /${list}`, ({ query }, user) => {
    // Families find the school's staff, too, to write to them; and who enrols a child finds its parents.
    if (role !== 'admin' && !rights.some(right => mayDo(user, right)))
      throw new Refusal(403, 'You are not allowed to see these people.')
    const asked = readList(query)
    return pageOf('users', findPeople(role, asked).map(showPersonRow), asked)
  })
}

guarded('GET /teachers', ({ query }, user) => {
  if (!isStaff(user)) throw new Refusal(403, 'Only the school’s staff can see its teachers.')
  const asked = readList(query)
  const { group } = asked.filter
  const rooms = Array.isArray(group) ? group.map(id => roomById(id).ref_id) : undefined
  const found = findPeople('teacher', asked).map(showTeacher)
  return pageOf(
    'users',
    found.filter(teacher => passes(rooms, ...(teacher.rooms ?? []).map(({ _id }) => _id))),
    asked,
  )
})

guarded('GET /roles', ({ query }, user) => {
  if (!isStaff(user)) throw new Refusal(403, 'Only the school’s staff can see who is here.')
  const asked = readList(query)
  const { roles, meta } = pageOf('roles', school.roles, asked)
  return {
    roles: roles.map(({ _id, name }): Role => {
      const people = findPeople(name, { ...asked, search: '' })
      const members = mayDo(user, `user.view.${name}`) ? people.slice(0, 5) : []
      return {
        _id,
        name,
        user_count: people.length,
        members: members.map(({ profile }) => ({ name: nameOf(profile), avatar: profile.avatar })),
      }
    }),
    meta,
  }
})
