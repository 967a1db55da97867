import { randomUUID } from 'node:crypto'
import type { DateTimeSlot } from '../../src/core/api/extraCare.ts'
import type { ExtraHoursBody, VoucherPurchaseBody } from '../../src/core/api/vouchers.ts'
import { changedRequest, checkAhead, extraHoursOn, listRequests, scheduleOn } from '../extraCare.mts'
import { arrangedChild, isStaff, seenChild } from '../families.mts'
import { byCreation, pageOf, readDay, readList } from '../lists.mts'
import { guarded, mayDo, Refusal } from '../rest.mts'
import { school } from '../school.mts'
import type { Child } from '../seeds/children.mts'
import { type ExtraHours, hoursToTake } from '../seeds/extraCare.mts'
import { giveBack, soldPack, takeHours } from '../vouchers.mts'

guarded('GET /vouchers', ({ query }) => {
  const list = readList(query)
  return pageOf('vouchers', byCreation(school.vouchers, list), list)
})

guarded('GET /vouchers/extra_hour_requests', ({ query }, user) => {
  if (isStaff(user) && !mayDo(user, 'store.voucher.view_extra_hour_requests'))
    throw new Refusal(403, 'You are not allowed to see extra hours.')
  return listRequests(school.extraHours, readList(query), user)
})

function voucherById(id: string) {
  const voucher = school.vouchers.find(({ _id }) => _id === id)
  if (!voucher) throw new Refusal(404, 'There is no such voucher.')
  return voucher
}

guarded('GET /vouchers/:id', ({ params }) => ({ voucher: voucherById(params.id!) }))

guarded(
  'PUT /vouchers/:id',
  ({ params, body }) => {
    const voucher = voucherById(params.id!)
    // The whole record comes back; the hours and the price stay as they are.
    const { title, description } = body?.voucher ?? {}
    if (!title?.trim() || !description?.trim()) throw new Refusal(422, 'A voucher needs a name and a description.')
    Object.assign(voucher, { title, description })
    return {}
  },
  'store.voucher.update',
)

guarded(
  'DELETE /vouchers/:id',
  ({ params }) => {
    const voucher = voucherById(params.id!)
    school.vouchers = school.vouchers.filter(other => other !== voucher)
    return {}
  },
  'store.voucher.delete',
)

guarded('GET /vouchers/:id/my_voucher', ({ params }, user) => {
  const { _id } = seenChild(user, params.id!, 'store.voucher.avail_extra_hours')
  const balance = school.balances.get(_id)
  const { title, description } = soldPack()
  return { my_voucher: balance && { _id: `balance-${_id}`, title, description, ...balance } }
})

guarded('POST /vouchers/purchase_voucher', ({ body }, user) => {
  const { child_id = '', quantity } = (body as Partial<VoucherPurchaseBody>)?.my_voucher ?? {}
  const { _id } = arrangedChild(user, child_id, 'store.voucher.purchase_voucher')
  if (!Number.isInteger(quantity) || quantity! < 1) throw new Refusal(422, 'Say how many vouchers you would like.')
  const transaction_id = randomUUID()
  // Whatever else is sent, the school sells its oldest pack at its own price.
  school.purchases.set(transaction_id, { child_id: _id, pack: soldPack(), quantity: quantity!, isPaid: false })
  return { transaction_id }
})

guarded('GET /vouchers/:id/schedule_end_time', ({ params, query }, user) => {
  const child = seenChild(user, params.id!, 'store.voucher.avail_extra_hours')
  const day = readDay(query.get('date'))
  const schedule = scheduleOn(child, day)
  if (!schedule) return {}
  // The side whose hours are being changed is as good as free.
  const changed = query.get('edit') === 'true' ? query.get('flag') : undefined
  const taken = extraHoursOn(child, day).flatMap(({ flag }) => (flag === changed ? [] : flag))
  return {
    schedule_timing: {
      start_time: taken.includes('morning') ? '' : schedule.start_time,
      end_time: taken.includes('afternoon') ? '' : schedule.end_time,
    },
  }
})

/** Hours before or after a child's day, on a side that is still free. */
function readHours(child: Child, sent: Partial<DateTimeSlot>, own?: ExtraHours) {
  const { flag } = sent
  const date = readDay(sent.date)
  checkAhead(child, date)
  const { first_name } = child.basic_profile
  const schedule = scheduleOn(child, date)
  if (!schedule) throw new Refusal(422, `${first_name} doesn’t come on that day.`)
  if (flag !== 'morning' && flag !== 'afternoon') throw new Refusal(422, 'Extra hours lie before or after the day.')
  if (extraHoursOn(child, date).some(other => other !== own && other.flag === flag))
    throw new Refusal(422, `${first_name} has extra hours on that side of the day already.`)
  const [start_time, pick_up_time] =
    flag === 'morning' ? ['07:30', schedule.start_time] : [schedule.end_time, String(sent.end_time)]
  if (!/^\d\d:\d\d$/.test(pick_up_time) || pick_up_time <= start_time || pick_up_time > '18:00')
    throw new Refusal(422, 'The school is open from 07:30 to 18:00, and the child’s own day needs no extra hours.')
  return { date, flag, start_time, pick_up_time }
}

/** Parents pay with hours that they have; staff help out without, too. */
function checkBalance(child: Child, needed: number, isParent: boolean, given = 0) {
  const left = (school.balances.get(child._id)?.remaining_hours ?? 0) + given
  if (isParent && left < needed)
    throw new Refusal(422, `${child.basic_profile.first_name} has ${left} hours left, and this takes ${needed}.`)
}

guarded('POST /vouchers/:id/avail_extra_hours', ({ params, body }, user) => {
  const child = arrangedChild(user, params.id!, 'store.voucher.avail_extra_hours')
  const { date_time_slots = [] } = (body as Partial<ExtraHoursBody>)?.extra_hours ?? {}
  const slots = date_time_slots.map(slot => readHours(child, slot))
  if (slots.length === 0 || new Set(slots.map(({ date, flag }) => date + flag)).size < slots.length)
    throw new Refusal(422, 'Choose each time once.')
  const needed = slots.reduce((sum, slot) => sum + hoursToTake(slot), 0)
  checkBalance(child, needed, !isStaff(user))
  for (const slot of slots) {
    const ids = { _id: randomUUID(), ref_id: randomUUID(), child_id: child._id, created_at: new Date().toISOString() }
    school.extraHours.push({ ...ids, ...slot, state: 'active', taken: takeHours(child._id, hoursToTake(slot)) })
  }
  return {}
})

guarded('PUT /vouchers/:id/update_extra_hour_request', ({ params, body }, user) => {
  const hours = changedRequest(school.extraHours, params.id!)
  const child = arrangedChild(user, hours.child_id, 'store.voucher.update_extra_hour_request')
  if (hours.state === 'cancelled') throw new Refusal(422, 'These extra hours have been cancelled.')
  const slot = readHours(child, body?.extra_hour_request ?? {}, hours)
  checkBalance(child, hoursToTake(slot), !isStaff(user), hours.taken)
  giveBack(hours)
  Object.assign(hours, slot, { state: 'active', taken: takeHours(child._id, hoursToTake(slot)) })
  return {}
})

guarded('PUT /vouchers/:id/cancel_extra_hour', ({ params }, user) => {
  const hours = changedRequest(school.extraHours, params.id!)
  arrangedChild(user, hours.child_id, 'store.voucher.cancel_extra_hours')
  giveBack(hours)
  return {}
})
