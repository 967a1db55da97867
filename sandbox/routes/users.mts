import { randomBytes } from 'node:crypto'
import type { InvitationBody, TeacherSummary, User } from '../../src/core/api/users.ts'
import { childById, childrenOf, nameOf, personById, showPerson } from '../families.mts'
import { pageOf, passes, readList } from '../lists.mts'
import { guarded, mayDo, open, Refusal } from '../rest.mts'
import { school } from '../school.mts'
import { idOf } from '../seeds/ids.mts'
import { roleId } from '../seeds/people.mts'
import { permissionSetOf } from '../seeds/permissions.mts'
import { mailPasswordLink } from './passwords.mts'

open('GET /users/email_checker', ({ query }) => ({
  exists: school.people.some(({ email }) => email === query.get('email')?.toLowerCase()),
}))

/** Whether two people share a child, as the parents and pickup persons of a family do. */
const areFamily = (one: User, other: User) => {
  const own = childrenOf(one._id)
  return childrenOf(other._id).some(child => own.includes(child))
}

/** Parents look after the pickup persons of their own children only, never of another family's. */
const looksAfter = (parent: User, pickup: User) => {
  const children = childrenOf(pickup._id)
  return (
    pickup.role.name === 'authorized_pickup' &&
    children.length > 0 &&
    children.every(({ parent_ids }) => parent_ids.includes(parent._id))
  )
}

guarded('GET /users/:id', ({ params }, user) => {
  const person = personById(params.id!)
  if (person !== user && !areFamily(user, person) && !mayDo(user, `user.view.${person.role.name}`))
    throw new Refusal(403, 'You are not allowed to see this person.')
  const { attendance_pin_code: _, ...profile } = person.profile
  const mayReadPin = person === user || mayDo(user, 'token_regeneration.attendance_pin_code')
  return { user: showPerson(mayReadPin ? person : { ...person, profile }) }
})

guarded('PUT /users/:id/update_profile', ({ params, body }, user) => {
  const person = personById(params.id!)
  if (person !== user && !looksAfter(user, person) && !mayDo(user, `user.update.${person.role.name}`))
    throw new Refusal(403, 'You are not allowed to change this person.')
  // Role, state and e-mail are not the profile's, whatever else a request carries.
  const { attendance_pin_code: _, ...profile } = body?.user?.profile_attributes ?? {}
  Object.assign(person.profile, profile)
  return { done: true }
})

const lists = { admins: 'admin', parents: 'parent', authorized_pickups: 'authorized_pickup' }
for (const [list, role] of Object.entries(lists)) {
  guarded(
    `GET /${list}`,
    ({ query }) => {
      const asked = readList(query)
      const found = school.people.filter(
        person =>
          person.role.name === role &&
          passes(asked.filter.state, person.state) &&
          `${nameOf(person.profile)} ${person.email}`.toLowerCase().includes(asked.search),
      )
      return pageOf(
        'users',
        found.map(person => ({ ...showPerson(person), avatar: person.profile.avatar })),
        asked,
      )
    },
    // Families find the school's staff, too, to write to them.
    role === 'admin' ? undefined : `user.view.${role}`,
  )
}

const showTeacher = ({ _id, email, state, profile }: User): TeacherSummary => {
  const rooms = school.rooms.filter(({ user_ids }) => user_ids.includes(_id))
  return {
    ...{
      ref_id: _id,
      name: nameOf(profile),
      avatar: profile.avatar,
      phone: profile.phone,
      official_email: email,
      state,
    },
    rooms: rooms.map(({ _id, name, email }) => ({ _id, name, email })),
    room_count: rooms.length,
  }
}

guarded('GET /teachers', ({ query }, user) => {
  if (!['teacher', 'admin', 'super_admin'].includes(user.role.name))
    throw new Refusal(403, 'Only the school’s staff can see its teachers.')
  const asked = readList(query)
  const found = school.people.filter(({ role }) => role.name === 'teacher').map(showTeacher)
  const passing = found.filter(
    ({ name, official_email, state }) =>
      passes(asked.filter.state, state) && `${name} ${official_email}`.toLowerCase().includes(asked.search),
  )
  return pageOf('users', passing, asked)
})

guarded('POST /users/invitation', ({ body }, user) => {
  const { email = '', role_name, profile_attributes = {}, children = [] } = (body as InvitationBody)?.user ?? {}
  const childIds = [children].flat()
  const isOwnPickup =
    role_name === 'authorized_pickup' &&
    childIds.length > 0 &&
    childIds.every(id => childById(id).parent_ids.includes(user._id))
  if (!isOwnPickup && !mayDo(user, `user.add.${role_name}`)) throw new Refusal(403, 'You are not allowed to invite.')
  if (school.people.some(person => person.email === email.toLowerCase()))
    throw new Refusal(422, 'This email is already taken.')
  const _id = idOf(`${email} ${randomBytes(4).toString('hex')}`)
  const pin = String(Math.floor(Math.random() * 1_000_000)).padStart(6, '0')
  const person = {
    _id,
    email: email.toLowerCase(),
    state: 'active',
    role: { _id: roleId(role_name), name: role_name },
    profile: { first_name: '', last_name: '', addresses: [], ...profile_attributes, attendance_pin_code: pin },
  } satisfies User
  school.people.push(person)
  school.permissions.set(_id, permissionSetOf(_id, role_name))
  for (const id of childIds) childById(id)[role_name === 'parent' ? 'parent_ids' : 'pickup_ids'].push(_id)
  // Nobody signs in before having chosen a password.
  school.withoutAccount.add(_id)
  mailPasswordLink(person, 'invitation')
  return {}
})

guarded('DELETE /users/:id', ({ params }, user) => {
  const person = personById(params.id!)
  if (!looksAfter(user, person) && !mayDo(user, `user.delete.${person.role.name}`))
    throw new Refusal(403, 'You are not allowed to remove this person.')
  school.people = school.people.filter(other => other !== person)
  for (const child of school.children) child.pickup_ids = child.pickup_ids.filter(id => id !== person._id)
  for (const [token, id] of school.sessions) if (id === person._id) school.sessions.delete(token)
  return {}
})
