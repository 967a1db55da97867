import type { TourOrganizer, User } from '../../src/core/api/users.ts'
import { childrenOf, isStaff, nameOf, personById } from '../families.mts'
import { billLeadsTo } from '../leads.mts'
import { finds, pageOf, readList } from '../lists.mts'
import {
  changesBy,
  isAdministrator,
  isListed,
  isRelativeOf,
  newPin,
  showPerson,
  showPersonRow,
  showRelative,
  showTeacher,
} from '../people.mts'
import { guarded, mayDo, open, Refusal } from '../rest.mts'
import { school } from '../school.mts'
import { looksAfter } from './accounts.mts'

open('GET /users/email_checker', ({ query }) => ({
  exists: school.people.some(({ email }) => email === query.get('email')?.toLowerCase()),
}))

guarded(
  'GET /users/assignees',
  ({ query }) => {
    const list = readList(query)
    const found = school.people
      .filter(
        person =>
          isStaff(person) &&
          isListed(person, ['active']) &&
          finds(list.search, `${nameOf(person.profile)} ${person.email}`),
      )
      .sort((a, b) => nameOf(a.profile).localeCompare(nameOf(b.profile)))
    return pageOf('users', found.map(showOrganizer), list)
  },
  'tour.assign_teacher',
)

/** Administrators and teachers have records of different shapes. */
const showOrganizer = (person: User): TourOrganizer =>
  person.role.name === 'teacher' ? showTeacher(person) : showPersonRow(person)

guarded('GET /users/:id', ({ params }, user) => {
  const person = personById(params.id!)
  if (
    person !== user &&
    !isRelativeOf(person, user) &&
    !isAdministrator(user) &&
    !mayDo(user, `user.view.${person.role.name}`)
  )
    throw new Refusal(403, 'You are not allowed to see this person.')
  return { user: showPerson(person, user) }
})

guarded('PUT /users/:id/update_profile', ({ params, body }, user) => {
  const person = personById(params.id!)
  const mayChange =
    person === user ||
    isAdministrator(user) ||
    looksAfter(user, person) ||
    mayDo(user, `user.update.${person.role.name}`)
  if (!mayChange) throw new Refusal(403, 'You are not allowed to change this person.')
  // Role, state and e-mail are not the profile's, whatever else a request carries.
  Object.assign(person.profile, changesBy(user, person, body?.user?.profile_attributes ?? {}))
  return { done: true }
})

guarded(
  'PUT /users/:id/regenerate_attendance_pin_code',
  ({ params }) => {
    personById(params.id!).profile.attendance_pin_code = newPin()
    return {}
  },
  'token_regeneration.attendance_pin_code',
)

// The parents stand first: an enrolment counts on it to find the one who pays. The first of them is who asks for places.
guarded('GET /users/:id/family_tree', ({ params }, user) => {
  const person = personById(params.id!)
  const mayEnrol = mayDo(user, 'lead.create') || mayDo(user, 'lead.update')
  if (person !== user && !isAdministrator(user) && !mayEnrol)
    throw new Refusal(403, 'You are not allowed to see this family.')
  const children = childrenOf(person._id).filter(({ state }) => state === 'active')
  const ids = [...children.flatMap(child => child.parent_ids), ...children.flatMap(child => child.pickup_ids)]
  const members = new Set([...(person.role.name === 'parent' ? [person._id] : []), ...ids])
  const family = school.people
    .filter(({ _id, state }) => members.has(_id) && state !== 'archive')
    .sort((one, other) => Number(other === person) - Number(one === person))
  const [parents, pickups] = ['parent', 'authorized_pickup'].map(role => family.filter(one => one.role.name === role))
  return { family_members: [...parents!, ...pickups!].map(showRelative) }
})

guarded('PUT /parents/update_primary_parent', ({ body }, user) => {
  if (!isAdministrator(user)) throw new Refusal(403, 'Only administrators decide who pays for a family.')
  const parent = school.people.find(({ email, role }) => role.name === 'parent' && email === body?.profile?.email)
  const children = parent ? childrenOf(parent._id) : []
  if (!parent || children.length === 0) throw new Refusal(422, 'No child has a parent with this address.')
  for (const child of children) child.parent_ids = [parent._id, ...child.parent_ids.filter(id => id !== parent._id)]
  billLeadsTo(parent.email)
  return {}
})
