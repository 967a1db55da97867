import type { Event } from '../src/core/api/events.ts'
import type { User } from '../src/core/api/users.ts'
import { childById, childrenOf, nameOf, personInfo } from './families.mts'
import { mayDo, Refusal } from './rest.mts'
import { school } from './school.mts'
import type { Child } from './seeds/children.mts'
import type { StoredEvent } from './seeds/events.mts'
import { idOf } from './seeds/ids.mts'
import { stages } from './seeds/stages.mts'

const isForAll = ({ group_ids, children_ids, age_groups, staff_ids }: StoredEvent) =>
  [group_ids, children_ids, age_groups, staff_ids].every(ids => ids.length === 0)

const isForChild = ({ group_ids, children_ids, age_groups }: StoredEvent, child: Child) =>
  child.state === 'active' &&
  (children_ids.includes(child.ref_id) ||
    stages.some(({ _id, name }) => name === child.basic_profile.stage && age_groups.includes(_id)) ||
    school.rooms.some(
      room => group_ids.includes(room.ref_id) && child.memberships.some(({ group_id }) => group_id === room._id),
    ))

/**
 * Whether an event concerns a family; a request does from the start. What its parents ask for and write to the teacher is
 * nothing for those who only collect the child.
 */
const isForFamilyOf = (event: StoredEvent, { _id, role }: User) =>
  (role.name === 'parent' || (role.name === 'authorized_pickup' && !event.requester)) &&
  (event.requester?.user_id === _id || isForAll(event) || childrenOf(_id).some(child => isForChild(event, child)))

/** Staff who may see the calendar see every event, a family those that it is invited to and its own requests. */
export const seenEvents = (user: User) =>
  mayDo(user, 'calendar.event.view') ? school.events : school.events.filter(event => isForFamilyOf(event, user))

export function eventById(id: unknown) {
  const event = school.events.find(({ ref_id }) => ref_id === id)
  if (!event) throw new Refusal(404, 'There is no such event.')
  return event
}

export function seenEvent(user: User, id: unknown) {
  const event = eventById(id)
  if (!seenEvents(user).includes(event)) throw new Refusal(403, 'You are not invited to this event.')
  return event
}

const childInfo = ({ basic_profile }: Child) => ({ name: nameOf(basic_profile), avatar: basic_profile.avatar })

/** Every invited parent with what they have said and paid. */
export const guestsOf = (event: StoredEvent) =>
  school.people
    .filter(person => person.role.name === 'parent' && isForFamilyOf(event, person))
    .map(parent => ({
      parent,
      booking: {
        _id: idOf(`booking of ${parent._id} for ${event._id}`),
        user_id: parent._id,
        state: event.bookings.get(parent._id) ?? 'pending',
      },
      isPaid: event.payers.has(parent._id),
    }))

function requesterOf({ requester }: StoredEvent): Event['requester_profile'] {
  const parent = school.people.find(({ _id }) => _id === requester?.user_id)
  if (!requester || !parent) return undefined
  const child = childById(requester.child_id)
  const { _id: id, ...profile } = personInfo(parent)
  return { id, ...profile, child_profile: { _id: child._id, stage: child.basic_profile.stage, ...childInfo(child) } }
}

/** An event as somebody may see it: families learn nothing of other guests. */
export function showEvent(event: StoredEvent, user: User): Event {
  const { type, requester, group_ids, children_ids, staff_ids, ...shown } = event
  const { questions: _, answers: __, bookings: ___, payers: ____, ...record } = shown
  const { _id, name, banner, available_dates, reference_name } = type
  const seesAll = mayDo(user, 'calendar.event.view')
  const own = childrenOf(user._id)
  const guests = guestsOf(event).filter(({ parent }) => seesAll || parent === user)
  const isPaidFor = event.payment_amount > 0
  return {
    ...record,
    event_type: { _id, name, banner, available_dates },
    reference_name,
    requester_profile: seesAll || own.some(({ _id }) => _id === requester?.child_id) ? requesterOf(event) : undefined,
    payment_required: isPaidFor,
    groups: school.rooms
      .filter(({ ref_id }) => group_ids.includes(ref_id))
      .map(({ ref_id, name }) => ({ _id: ref_id, name })),
    children: children_ids
      .map(childById)
      .filter(child => seesAll || own.includes(child))
      .map(child => ({ _id: child.ref_id, ...childInfo(child) })),
    staffs: seesAll ? school.people.filter(({ _id }) => staff_ids.includes(_id)).map(personInfo) : undefined,
    parents: guests.map(({ parent, isPaid }) => ({
      ...personInfo(parent),
      payment_status: isPaidFor ? (isPaid ? 'paid' : 'unpaid') : undefined,
    })),
    booking_details: guests.map(({ booking }) => booking),
  }
}

export function showEventRow(event: StoredEvent, user: User) {
  const { parents: _, staffs: __, booking_details: ___, ...row } = showEvent(event, user)
  return row
}
