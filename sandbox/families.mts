import type { Student, StudentSummary } from '../src/core/api/children.ts'
import type { UserSummary } from '../src/core/api/records.ts'
import type { User } from '../src/core/api/users.ts'
import { dietOf } from './lunches.mts'
import { mayDo, Refusal } from './rest.mts'
import { school } from './school.mts'
import { planIdOf } from './seeds/care.mts'
import type { Child } from './seeds/children.mts'
import { stages } from './seeds/stages.mts'
import { parentOf } from './seeds/stays.mts'

export const nameOf = ({ first_name, last_name }: { first_name: string; last_name?: string }) =>
  [first_name, last_name].filter(Boolean).join(' ')

/** A person as records name them. */
export const personInfo = ({ _id, email, profile }: User) => ({
  _id,
  name: nameOf(profile),
  email,
  avatar: profile.avatar,
})

export function personById(id: string): User {
  const person = school.people.find(({ _id }) => _id === id)
  if (!person) throw new Refusal(404, 'There is no such person.')
  return person
}

export function childById(id: string): Child {
  const child = school.children.find(({ _id, ref_id }) => _id === id || ref_id === id)
  if (!child) throw new Refusal(404, 'There is no such child.')
  return child
}

export const childrenOf = (userId: string) =>
  school.children.filter(({ parent_ids, pickup_ids }) => [...parent_ids, ...pickup_ids].includes(userId))

export const isParentOf = (user: User, childId: string) => childById(childId).parent_ids.includes(user._id)
export const isFamilyOf = (user: User, childId: string) => childrenOf(user._id).includes(childById(childId))

/** The child, for its family and for staff who may see children, or hold the right to what it is looked up for. */
export function seenChild(user: User, childId: string, purpose = 'school.student.view') {
  const maySeeAll = isStaff(user) && ['school.student.view', purpose].some(right => mayDo(user, right))
  if (!isFamilyOf(user, childId) && !maySeeAll) throw new Refusal(403, 'This is not your child.')
  return childById(childId)
}

/** Records name a room by either of its ids. */
export function roomById(id: unknown) {
  const room = school.rooms.find(({ _id, ref_id }) => _id === id || ref_id === id)
  if (!room) throw new Refusal(404, 'There is no such room.')
  return room
}

export const isStaff = ({ role }: User) => ['teacher', 'admin', 'super_admin'].includes(role.name)

/** The child, for those who arrange something for it: its own parents, and staff who hold the right. */
export function arrangedChild(user: User, childId: string, right: string) {
  const mayArrange = isStaff(user) ? mayDo(user, right) : isParentOf(user, childId)
  if (!mayArrange) throw new Refusal(403, 'You are not allowed to arrange this.')
  return childById(childId)
}

export const roomsOf = ({ memberships }: Child) =>
  memberships.flatMap(({ _id: group_membership_id, group_id, primary }) => {
    const room = school.rooms.find(({ _id }) => _id === group_id)
    if (!room) return []
    const { _id, name, email, phone: phone_number } = room
    return [{ _id, name, email, phone_number, primary, group_membership_id }]
  })

/** Filters name a child's rooms by either of their ids. */
export const roomIdsOf = ({ memberships }: Child) =>
  memberships.flatMap(({ group_id }) => [group_id, school.rooms.find(({ _id }) => _id === group_id)?.ref_id])

/** Who speaks for the child. */
export const guardianOf = (child: Child): Pick<UserSummary, 'name' | 'email' | 'avatar'> =>
  parentsOf(child)[0] ?? parentOf(child)

/** Who comes to the door with four digits. */
export function personByDoorPin(digits: unknown) {
  const holder = [...school.doorPins].find(([, pin]) => pin === digits)?.[0]
  if (!holder) throw new Refusal(401, 'This PIN is not known.')
  return personById(holder)
}

/** Who types six digits at the kiosk. */
export function personByKioskPin(digits: unknown) {
  const holder = school.people.find(({ profile }) => digits && profile.attendance_pin_code === digits)
  if (!holder) throw new Refusal(404, 'This PIN is not known.')
  return holder
}

const parentsOf = ({ parent_ids }: Child): UserSummary[] =>
  parent_ids.flatMap((id, i) => {
    const parent = school.people.find(({ _id }) => _id === id)
    if (!parent) return []
    const { avatar, phone, relation } = parent.profile
    return [{ _id: id, name: nameOf(parent.profile), email: parent.email, avatar, phone, relation, primary: i === 0 }]
  })

export const ageGroupOf = ({ basic_profile: { stage } }: Child) => stages.find(({ name }) => name === stage)!._id

/** A child as its family and the staff see it. */
export const showChild = (child: Child): Student => {
  const { parent_ids, pickup_ids, memberships: _, care, ...record } = child
  return {
    ...record,
    plan: care.plan && { id: planIdOf(care.plan) },
    age_group_id: ageGroupOf(child),
    rooms: roomsOf(child),
    parents: parentsOf(child),
    user_ids: [...parent_ids, ...pickup_ids],
  }
}

/** A child as a row of a staff list. */
export const showChildRow = (child: Child): StudentSummary => ({
  _id: child._id,
  ref_id: child.ref_id,
  name: nameOf(child.basic_profile),
  avatar: child.basic_profile.avatar,
  dob: child.basic_profile.dob,
  stage: child.basic_profile.stage,
  age_group_id: ageGroupOf(child),
  state: child.state,
  start_date: child.basic_profile.start_date,
  rooms: roomsOf(child),
  parents: parentsOf(child),
  health_concern_categories: child.health_profiles.flatMap(({ categories = [] }) => categories),
  diet: dietOf(child),
})

/** The same for those who only have to find a child, such as for the store or the kitchen. */
export const nameChildRow = (child: Child): StudentSummary => ({
  ...showChildRow(child),
  dob: undefined,
  start_date: undefined,
  parents: [],
  health_concern_categories: undefined,
})
