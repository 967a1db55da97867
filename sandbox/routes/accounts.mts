import type { InvitationBody, User } from '../../src/core/api/users.ts'
import type { UserState } from '../../src/core/enums/users.ts'
import { childById, childrenOf, nameOf, personById, roomById } from '../families.mts'
import { readList } from '../lists.mts'
import { changesBy, endSessions, isAdministrator, newPin, showTeacherRooms, takeIn } from '../people.mts'
import { guarded, mayDo, Refusal } from '../rest.mts'
import { school } from '../school.mts'
import { idOf } from '../seeds/ids.mts'
import { roleId } from '../seeds/people.mts'
import { endPasswordLinks, mailPasswordLink } from './passwords.mts'

// How people come to the school, and how they leave it.

/** Parents look after the pickup persons of their own children only, never of another family's. */
export const looksAfter = (parent: User, pickup: User) => {
  const children = childrenOf(pickup._id)
  return (
    pickup.role.name === 'authorized_pickup' &&
    children.length > 0 &&
    children.every(({ parent_ids }) => parent_ids.includes(parent._id))
  )
}

guarded('POST /users/invitation', ({ body }, user) => {
  const invited = (body as InvitationBody)?.user ?? {}
  const { email = '', role_name, profile_attributes = {}, sex, children = [], rooms = [] } = invited
  const family = [children].flat().map(childById)
  const isOwnPickup =
    role_name === 'authorized_pickup' &&
    family.length > 0 &&
    family.every(({ parent_ids }) => parent_ids.includes(user._id))
  if (!isOwnPickup && !mayDo(user, `user.add.${role_name}`)) throw new Refusal(403, 'You are not allowed to invite.')
  if (school.people.some(person => person.email === email.toLowerCase()))
    throw new Refusal(422, 'This email is already taken.')
  const ownRooms = rooms.map(roomById)

  const _id = idOf(`${email} ${Math.random()}`)
  const person: User = {
    _id,
    email: email.toLowerCase(),
    state: 'active',
    role: { _id: roleId(role_name), name: role_name },
    profile: { first_name: '', last_name: '', addresses: [] },
  }
  Object.assign(person.profile, changesBy(user, person, profile_attributes), sex && { sex })
  if (role_name === 'parent' || role_name === 'authorized_pickup') person.profile.attendance_pin_code = newPin()
  takeIn(person)
  for (const child of family) child[role_name === 'parent' ? 'parent_ids' : 'pickup_ids'].push(_id)
  for (const room of ownRooms) room.user_ids.push(_id)
  mailPasswordLink(person, 'invitation')
  return {}
})

guarded('POST /users/:id/re_invite', ({ params }, user) => {
  const person = personById(params.id!)
  if (!mayDo(user, `user.reinvite.${person.role.name}`)) throw new Refusal(403, 'You are not allowed to invite.')
  if (!school.withoutAccount.has(person._id))
    throw new Refusal(422, `${nameOf(person.profile)} has accepted the invitation already.`)
  mailPasswordLink(person, 'invitation')
  return {}
})

/** Each of the colleagues takes over all classes of whoever leaves. */
function handOver(leaver: User, ids: string[] = []) {
  const classes = school.rooms.filter(({ user_ids }) => user_ids.includes(leaver._id))
  const colleagues = ids.map(personById)
  if (colleagues.some(one => one === leaver || one.role.name !== 'teacher' || one.state !== 'active'))
    throw new Refusal(422, 'Only teachers who are here can take over the classes.')
  if (classes.length > 0 && colleagues.length === 0)
    throw new Refusal(422, `Please choose who takes over the classes of ${nameOf(leaver.profile)}.`)
  for (const room of classes) room.user_ids = [...new Set([...room.user_ids.filter(id => id !== leaver._id), ...ids])]
}

function refuseOneself(user: User, person: User) {
  if (person === user) throw new Refusal(422, 'You can’t remove yourself here.')
}

const verbs: Record<UserState, string> = { active: 'activate', inactive: 'archive', archive: 'archive' }

guarded('PUT /users/:id/state_updater', ({ params, body }, user) => {
  const person = personById(params.id!)
  const { state, new_assignees } = (body?.user ?? {}) as { state: UserState; new_assignees?: string[] }
  if (!Object.hasOwn(verbs, String(state))) throw new Refusal(422, 'Nobody can be in such a state.')
  if (!mayDo(user, `user.${verbs[state]}.${person.role.name}`))
    throw new Refusal(403, 'You are not allowed to change the state of this person.')
  if (state !== 'active') {
    refuseOneself(user, person)
    handOver(person, new_assignees)
    endSessions(person)
    endPasswordLinks(person)
  }
  person.state = state
  return {}
})

/** Takes a person out of all records that name them. */
function remove(person: User) {
  const isOther = (id: string) => id !== person._id
  if (school.children.some(({ parent_ids }) => parent_ids.length === 1 && parent_ids[0] === person._id))
    throw new Refusal(422, `${nameOf(person.profile)} is the only parent of a child here.`)
  school.people = school.people.filter(other => other !== person)
  for (const child of school.children) {
    child.parent_ids = child.parent_ids.filter(isOther)
    child.pickup_ids = child.pickup_ids.filter(isOther)
    child.custody = child.custody.filter(({ _id }) => isOther(_id))
  }
  school.doorPins.delete(person._id)
  endSessions(person)
  endPasswordLinks(person)
}

guarded('DELETE /users/:id', ({ params }, user) => {
  const person = personById(params.id!)
  if (!looksAfter(user, person) && !mayDo(user, `user.delete.${person.role.name}`))
    throw new Refusal(403, 'You are not allowed to remove this person.')
  refuseOneself(user, person)
  handOver(person)
  remove(person)
  return {}
})

guarded(
  'DELETE /teachers/:id',
  ({ params, body }, user) => {
    const person = personById(params.id!)
    if (person.role.name !== 'teacher') throw new Refusal(404, 'There is no such teacher.')
    refuseOneself(user, person)
    handOver(person, body?.user?.ids)
    remove(person)
    return {}
  },
  'user.delete.teacher',
)

guarded('PUT /teachers/:id/change_rooms', ({ params, body }, user) => {
  if (!isAdministrator(user)) throw new Refusal(403, 'Only administrators move teachers.')
  const { _id, role } = personById(params.id!)
  if (role.name !== 'teacher') throw new Refusal(404, 'There is no such teacher.')
  const rooms = ((body?.user?.group_ids ?? []) as string[]).map(roomById)
  for (const room of school.rooms) {
    const others = room.user_ids.filter(id => id !== _id)
    if (!rooms.includes(room)) room.user_ids = others
    else if (!room.user_ids.includes(_id)) room.user_ids.push(_id)
  }
  return {}
})

guarded('GET /teachers/:id/assigned_classes', ({ params, query }, user) => {
  const teacher = personById(params.id!)
  if (teacher !== user && !isAdministrator(user) && !mayDo(user, 'user.view.teacher'))
    throw new Refusal(403, 'You are not allowed to see this person.')
  const { page, perPage } = readList(query)
  return { rooms: showTeacherRooms(teacher).slice((page - 1) * perPage, page * perPage) }
})
