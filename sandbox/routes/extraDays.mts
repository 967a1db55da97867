import { randomUUID } from 'node:crypto'
import type { ExtraDayBody, ExtraDayRequestBody } from '../../src/core/api/extraDays.ts'
import { issueBill } from '../bills.mts'
import {
  changedRequest,
  checkAhead,
  dropBill,
  extraDayOn,
  extraHoursOn,
  listRequests,
  scheduleOn,
} from '../extraCare.mts'
import { arrangedChild, seenChild } from '../families.mts'
import { readDay, readList } from '../lists.mts'
import { guarded, Refusal } from '../rest.mts'
import { school } from '../school.mts'
import { hoursOn, usualHours } from '../seeds/care.mts'
import type { Child } from '../seeds/children.mts'
import { chargeFor, type ExtraDay, newExtraDay } from '../seeds/extraCare.mts'
import { giveBack } from '../vouchers.mts'

guarded('GET /extra_days', ({ query }, user) => listRequests(school.extraDays, readList(query), user))

guarded('GET /extra_days/:id/start_end_time', ({ params, query }, user) => {
  const { care } = seenChild(user, params.id!, 'store.extra_day.avail_extra_day')
  // An extra day isn't left out: it may be the one that is being changed.
  if (hoursOn(care, readDay(query.get('date')))) return {}
  const { from: start_time, to: end_time } = usualHours(care)
  return { start_end_time: { start_time, end_time } }
})

/** A day on which the child doesn't come yet. */
function readFreeDay(child: Child, sent: unknown, own?: ExtraDay) {
  const day = readDay(sent)
  checkAhead(child, day)
  const { first_name } = child.basic_profile
  if (hoursOn(child.care, day)) throw new Refusal(422, `${first_name} comes on that day anyway.`)
  const other = extraDayOn(child, day)
  if (other && other !== own) throw new Refusal(422, `${first_name} has an extra day on that date already.`)
  return day
}

guarded('POST /extra_days', ({ body }, user) => {
  const { child_id, date_time_slots = [] } = ((body as Partial<ExtraDayBody>)?.extra_days ?? {}) as Partial<
    ExtraDayBody['extra_days']
  >
  const child = arrangedChild(user, child_id ?? '', 'store.extra_day.avail_extra_day')
  const days = date_time_slots.map(({ date }) => readFreeDay(child, date))
  if (days.length === 0 || new Set(days).size < days.length) throw new Refusal(422, 'Choose each day once.')
  const order = randomUUID()
  for (const day of days) {
    const { extraDay, bill } = newExtraDay(child, day, order)
    school.extraDays.push(extraDay)
    if (bill) issueBill(bill)
  }
  return { done: order }
})

/** Nobody comes early to a day on which they don't come. */
function dropHours(child: Child, day: string) {
  if (scheduleOn(child, day)) return
  for (const hours of extraHoursOn(child, day)) giveBack(hours)
}

guarded('PUT /extra_days/:id', ({ params, body }, user) => {
  const extraDay = changedRequest(school.extraDays, params.id!)
  const child = arrangedChild(user, extraDay.child_id, 'store.extra_day.update')
  const { state, date } = (body ?? {}) as Partial<ExtraDayRequestBody>
  if (state !== 'active' && state !== 'cancelled') throw new Refusal(422, 'A request is active or cancelled.')
  const before = extraDay.date
  if (state === 'cancelled') {
    extraDay.state = 'cancelled'
    dropBill(extraDay.bill_id)
  } else {
    if (extraDay.state === 'cancelled') throw new Refusal(422, 'This extra day has been cancelled.')
    extraDay.date = readFreeDay(child, date, extraDay)
    const bill = school.bills.find(({ _id }) => _id === extraDay.bill_id)
    if (bill) bill.charges = bill.charges?.map(charge => ({ ...charge, event: chargeFor(extraDay.date) }))
  }
  dropHours(child, before)
  return {}
})
