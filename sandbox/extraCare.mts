import type { ExtraCareRequest } from '../src/core/api/extraCare.ts'
import type { User } from '../src/core/api/users.ts'
import { periodAround, spoken, today, weekdayOf } from './days.mts'
import { ageGroupOf, childById, isFamilyOf, isStaff, nameOf, roomIdsOf, roomsOf } from './families.mts'
import { byCreation, finds, pageOf, passes, type readList } from './lists.mts'
import { Refusal } from './rest.mts'
import { school } from './school.mts'
import { hoursOn, weekdays } from './seeds/care.mts'
import type { Child } from './seeds/children.mts'
import type { ExtraDay, ExtraHours } from './seeds/extraCare.mts'

// Care beyond the plans of the children: what the school tells of extra days and extra hours comes from here.

const isOn =
  (child: Child, day: string) =>
  ({ child_id, date, state }: ExtraDay | ExtraHours) =>
    state === 'active' && date === day && child_id === child._id

export const extraDayOn = (child: Child, day: string) => school.extraDays.find(isOn(child, day))
export const extraHoursOn = (child: Child, day: string) => school.extraHours.filter(isOn(child, day))

/** When a child is expected on a day, by its plan or on an extra day, with the extra hours around it. */
export function careOn(child: Child, day: string): ReturnType<typeof hoursOn> {
  const extraDay = extraDayOn(child, day)
  const hours =
    hoursOn(child.care, day) ??
    (extraDay && {
      from: extraDay.start_time,
      to: extraDay.pick_up_time,
      early_birds: undefined,
      evenings: undefined,
      special_days: undefined,
    })
  if (!hours) return undefined
  const extraHours = extraHoursOn(child, day)
  const extra = (side: ExtraHours['flag']) => {
    const booked = extraHours.find(({ flag }) => flag === side)
    return booked && { from: booked.start_time, to: booked.pick_up_time }
  }
  return {
    ...hours,
    early_birds: hours.early_birds ?? extra('morning'),
    evenings: hours.evenings ?? extra('afternoon'),
  }
}

/** When a child's day begins and ends without extra hours; nothing on a day on which it doesn't come. */
export function scheduleOn(child: Child, day: string) {
  const hours = hoursOn(child.care, day)
  if (!hours) {
    const extraDay = extraDayOn(child, day)
    return extraDay && { start_time: extraDay.start_time, end_time: extraDay.pick_up_time }
  }
  const { from, to, early_birds, evenings, special_days } = hours
  const ends = [to, evenings?.to ?? '', special_days?.to ?? '']
  return { start_time: early_birds?.from ?? from, end_time: ends.sort().at(-1)! }
}

/** What costs nothing counts as paid. */
export const isPaid = (billId: string | undefined) =>
  !billId || school.bills.some(({ _id, state }) => _id === billId && state === 'paid')

/** Whether a family still has to pay; a cancelled bill asks for nothing, though nobody has paid it. */
export const isDue = (billId: string | undefined) =>
  school.bills.some(({ _id, state }) => _id === billId && state !== 'paid' && state !== 'cancelled')

/** Takes away the bill for something that is no longer wanted; what has been paid stays so. */
export function dropBill(billId: string | undefined) {
  const bill = school.bills.find(({ _id }) => _id === billId)
  if (bill && bill.state !== 'paid') bill.state = 'cancelled'
}

/** Refuses a day that has begun, on which the school is closed, or on which it doesn't expect the child yet. */
export function checkAhead({ basic_profile: { first_name, start_date } }: Child, day: string) {
  if (day <= today()) throw new Refusal(422, 'Extra care can be arranged until the evening before.')
  if (!weekdays.includes(weekdayOf(day))) throw new Refusal(422, 'The school is closed on weekends.')
  if (start_date && day < start_date)
    throw new Refusal(422, `${first_name} starts at the school on ${spoken(start_date)}.`)
}

function show(request: ExtraDay | ExtraHours): ExtraCareRequest {
  const child = childById(request.child_id)
  const { _id, ref_id, date, start_time, pick_up_time, state } = request
  return {
    _id,
    ref_id,
    date,
    start_time,
    pick_up_time,
    state,
    ...('flag' in request ? { flag: request.flag } : { payment_status: isPaid(request.bill_id) ? 'paid' : 'unpaid' }),
    child_details: {
      _id: child._id,
      name: nameOf(child.basic_profile),
      avatar: child.basic_profile.avatar,
      groups: roomsOf(child).map(({ name, primary }) => ({ name, primary })),
      age_group_id: ageGroupOf(child),
    },
  }
}

/** One page of the requests that somebody may see: staff all of them, families those for their own children. */
export function listRequests(all: (ExtraDay | ExtraHours)[], list: ReturnType<typeof readList>, user: User) {
  const { state, group, period, date } = list.filter
  const [first, last] = date ? periodAround(String(date), period) : ['', '9']
  const found = all.filter(request => {
    const child = childById(request.child_id)
    return (
      (isStaff(user) || isFamilyOf(user, child._id)) &&
      (!state || request.state === state) &&
      first <= request.date &&
      request.date <= last &&
      passes(group, ...roomIdsOf(child)) &&
      finds(list.search, nameOf(child.basic_profile))
    )
  })
  const { requests, meta } = pageOf('requests', byCreation(found, list), list)
  return { requests: requests.map(show), meta }
}

/** The request of that id, for those who may still change it. */
export function changedRequest<Request extends ExtraDay | ExtraHours>(all: Request[], id: string) {
  const request = all.find(({ _id, ref_id }) => _id === id || ref_id === id)
  if (!request) throw new Refusal(404, 'There is no such request.')
  if (request.date <= today()) throw new Refusal(422, 'This day has begun, so nothing can be changed any more.')
  return request
}
