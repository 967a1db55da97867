import type { FamilyChild, StaffRecord, TeacherRoom, TeacherSummary, User, UserProfile } from '../src/core/api/users.ts'
import { childrenOf, isStaff, nameOf, roomsOf } from './families.mts'
import { mayDo } from './rest.mts'
import { school } from './school.mts'
import { roleId } from './seeds/people.mts'
import { copySet } from './seeds/permissions.mts'

// Who people are to the school, and what it tells of them to whom.

export const isAdministrator = ({ role }: User) => ['admin', 'super_admin'].includes(role.name)

/** Gives somebody a role, with its rights. */
export function giveRole(person: User, name: User['role']['name']) {
  person.role = { _id: roleId(name), name }
  school.permissions.set(person._id, copySet(school.permissions.get(person.role._id)!, person._id))
}

/** Takes somebody in, with the rights of the role. Nobody signs in before having chosen a password. */
export function takeIn(person: User) {
  school.people.push(person)
  giveRole(person, person.role.name)
  school.withoutAccount.add(person._id)
}

/** Nobody has set a password here yet. */
const isExpected = ({ _id }: User) => school.withoutAccount.has(_id)
const invitationOf = (person: User) => (isExpected(person) ? 'pending' : 'accepted')

const staffRecord: (keyof StaffRecord)[] = [
  'date_of_entry',
  'work_percentage',
  'qualification_certificates',
  'bank_account_number',
  'monthly_salary',
  'nationality',
  'residence_permit',
  'ahv_number',
]

function without<Profile extends Partial<UserProfile>>(profile: Profile, names: readonly (keyof UserProfile)[]) {
  const entries = Object.entries(profile).filter(([name]) => !names.includes(name as keyof UserProfile))
  return Object.fromEntries(entries) as Profile
}

/** What somebody may change of a person's profile, out of all that a form sends back. */
export function changesBy(user: User, person: User, { work_percentage, ...sent }: Partial<UserProfile>) {
  const isOwn = person === user
  const mayKeepRecord = isStaff(person) && (isOwn || isAdministrator(user))
  const mayGrantDiscount = isStaff(person) && isAdministrator(user) && (!isOwn || user.role.name === 'super_admin')
  const profile = { ...sent, ...(work_percentage !== undefined && { work_percentage: Number(work_percentage) }) }
  return without(profile, [
    'primary',
    'attendance_pin_code',
    'discount_code',
    ...(mayKeepRecord ? [] : staffRecord),
    ...(mayGrantDiscount ? [] : (['discount_type'] as const)),
  ])
}

/** The children who are in care, or will be. */
const ownChildren = ({ _id }: User) => childrenOf(_id).filter(({ state }) => state === 'active')

/** Whether a parent pays the bills of the family; nothing for whoever has no children here. */
const paysOf = (person: User) => {
  const [child] = person.role.name === 'parent' ? ownChildren(person) : []
  return child && child.parent_ids[0] === person._id
}

const showChildren = (person: User): FamilyChild[] =>
  ownChildren(person).map(child => ({
    _id: child._id,
    name: nameOf(child.basic_profile),
    avatar: child.basic_profile.avatar,
    stage: child.basic_profile.stage,
    dob: child.basic_profile.dob,
    groups: roomsOf(child).map(({ name, primary }) => ({ name, primary })),
  }))

/** For the person and for administrators alone. */
const secret = [...staffRecord, 'discount_type', 'discount_code', 'attendance_pin_code'] as const

/** A profile for those who know the person. */
const openProfile = (person: User) => without({ ...person.profile, primary: paysOf(person) }, secret)

/** What colleagues need to reach somebody. */
function contactOf({ profile: { first_name, last_name, avatar, cover_photo, phone, relation } }: User): UserProfile {
  return { first_name, last_name, avatar, cover_photo, phone, relation }
}

export const isRelativeOf = (person: User, user: User) => {
  const own = childrenOf(user._id)
  return childrenOf(person._id).some(child => own.includes(child))
}

/** A person's profile, as far as somebody may know it. Whoever changes it, by whichever right, sends all of it back. */
export function shownProfile(person: User, user: User, right = `user.update.${person.role.name}`) {
  if (person === user || isAdministrator(user)) return { ...person.profile, primary: paysOf(person) }
  const knowsPerson = isRelativeOf(person, user) || mayDo(user, right)
  return knowsPerson ? openProfile(person) : contactOf(person)
}

/** Everything about a person that somebody may know. */
export function showPerson(person: User, user: User): User {
  const children = showChildren(person)
  return {
    ...person,
    invitation_status: invitationOf(person),
    profile: shownProfile(person, user),
    group_ids: person.role.name === 'teacher' ? teacherRooms(person).map(({ name }) => name) : undefined,
    children: children.length > 0 ? children : undefined,
  }
}

/** A person as one of a family, for those who enrol its next child. */
export const showRelative = (person: User): User => {
  const { _id, email, state, role } = person
  return { _id, email, state, role, profile: openProfile(person) }
}

/** A person as a row of a list. */
export function showPersonRow(person: User): User {
  const { _id, email, state, role, profile } = person
  const { first_name, last_name, phone, workplace, avatar } = profile
  return {
    _id,
    email,
    state,
    role,
    avatar,
    children: showChildren(person),
    invitation_status: invitationOf(person),
    profile: { first_name, last_name, phone, workplace, avatar },
  }
}

const teacherRooms = ({ _id }: User) => school.rooms.filter(({ user_ids }) => user_ids.includes(_id))

/** Pickers compare a teacher's rooms with those of the list of rooms by their `ref_id`. */
export const showTeacherRooms = (person: User): TeacherRoom[] =>
  teacherRooms(person).map(({ ref_id, name, email }) => ({ _id: ref_id, name, email }))

export function showTeacher(person: User): TeacherSummary {
  const { _id, email, state, profile } = person
  const rooms = showTeacherRooms(person)
  return {
    _id,
    ref_id: _id,
    name: nameOf(profile),
    avatar: profile.avatar,
    phone: profile.phone,
    official_email: email,
    state,
    invitation_status: invitationOf(person),
    rooms,
    room_count: rooms.length,
  }
}

/**
 * Whether a list shows a person. Those who are archived have to be asked for, and whoever is still expected stands under
 * "reinvite", whatever the state of the account.
 */
export function isListed(person: User, states: unknown) {
  const state = person.state === 'archive' ? 'archive' : isExpected(person) ? 'reinvite' : person.state
  return Array.isArray(states) && states.length > 0 ? states.includes(state) : state !== 'archive'
}

/** Six digits that nobody else types at the kiosk. */
export function newPin(): string {
  const pin = String(Math.floor(Math.random() * 1_000_000)).padStart(6, '0')
  return school.people.some(({ profile }) => profile.attendance_pin_code === pin) ? newPin() : pin
}

export function endSessions({ _id }: User) {
  for (const [token, id] of school.sessions) if (id === _id) school.sessions.delete(token)
}
