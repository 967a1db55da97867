import assert from 'node:assert/strict'
import { test } from 'node:test'
import { addDays, listDays, today, weekdayOf } from '../sandbox/days.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import type { Bill, BillCharge } from '../src/core/api/bills.ts'
import { openLine, openSchool } from './school.mts'

openSchool()

type Line = Awaited<ReturnType<typeof openLine>>

const [malin, jonah] = ['Malin', 'Jonah'].map(name => idOf(`${name} Vetsch of parent4@oakvane.test`)) as [
  string,
  string,
]
/** Starts in twenty days. */
const curdin = idOf('Curdin Tschudi of parent3@oakvane.test')
const campId = (name: string) => idOf(`${idOf(`camp ${name}`)}, by reference`)
const query = (asked: Record<string, unknown>) =>
  new URLSearchParams(
    Object.entries(asked).map(([name, value]) => [
      name,
      typeof value === 'object' ? JSON.stringify(value) : String(value),
    ]),
  )

/** The next days on which a child of the plan with free Wednesdays and Fridays stays at home, or comes. */
const next = (isFree: boolean) =>
  listDays(addDays(today(), 1), addDays(today(), 21)).filter(
    day => !weekdayOf(day).startsWith('S') && ['Wednesday', 'Friday'].includes(weekdayOf(day)) === isFree,
  )

/** Pays on the provider's page; hands out the amount, or the refusal. */
async function pay(line: Line, scope: string, id: string): Promise<string> {
  const answer = await line('POST /postfinance/checkout', { scope, id })
  if (typeof answer === 'string') return answer
  const { checkout_url } = answer.payment_intent.redirects
  const page = await (await fetch(checkout_url)).text()
  await fetch(`${checkout_url}&outcome=pay`, { method: 'POST', redirect: 'manual' })
  return /CHF ([\d.]+)/.exec(page)![1]!
}

async function billsOf(line: Line, tag: string) {
  const filter = { state: null, stage: null, period: 'yearly', billing_start_date: today(), tag: [tag] }
  const { bills } = await line(`GET /bills?${query({ per_page: 100, filter })}`)
  return bills as { ref_id: string; state: string; amount: string; issue_date: string }[]
}
const openBills = async (line: Line, tag: string) =>
  (await billsOf(line, tag)).filter(({ state }) => state === 'pending')

test('a place in a camp costs what the school says, and is paid with its bill, whoever settles it', async () => {
  const [parent, office] = [await openLine('parent4'), await openLine('admin')]
  const register = (line: Line, name: string, participation: object) =>
    line(`PUT /camps/${campId(name)}/register_for_camp`, {
      participation: { late_registered: false, ...participation },
    })
  const read = async (name: string) => {
    const { participation_details } = await parent(
      `GET /camps/participation_details?${query({ camp_id: campId(name), child_id: malin })}`,
    )
    return participation_details
  }

  const { id } = await register(parent, 'Robot Workshop', { child_id: malin, ordering_meal: true, meal_type: 'veg' })
  assert.deepEqual(await read('Robot Workshop'), { registered: true, payment_status: 'unpaid', participation_id: id })
  const { camp } = await parent(`GET /camps/${campId('Robot Workshop')}`)
  assert.equal(camp.slot_availability, camp.slots - 1)
  assert.equal(await pay(parent, 'Store::Participation', id), '290.00')
  assert.equal((await read('Robot Workshop')).payment_status, 'paid')
  assert.deepEqual(await openBills(parent, 'camp'), [])
  assert.match(await office(`DELETE /camps/${campId('Robot Workshop')}`), /has paid for this camp/)

  await register(parent, 'Forest Camp', { child_id: malin })
  const [bill] = await openBills(parent, 'camp')
  assert.deepEqual([bill!.amount, bill!.issue_date], ['320.00', today()])
  await office(`PUT /bills/${bill!.ref_id}`, { state: 'paid' })
  assert.equal((await read('Forest Camp')).payment_status, 'paid')
  await register(parent, 'Garden Day', { child_id: malin })
  assert.equal((await read('Garden Day')).payment_status, 'paid', 'what costs nothing')

  const refusals = [
    [parent, 'Forest Camp', { child_id: malin }, /registered for this camp already/],
    [parent, 'Museum Days', { child_id: malin }, /no seat left/],
    [parent, 'Climbing Days', { child_id: malin }, /too late/],
    [office, 'Farm Week', { child_id: malin }, /too late/],
    [await openLine('parent2'), 'Lake Days', { child_id: malin }, /not allowed/],
    [await openLine('teacher'), 'Lake Days', { child_id: malin }, /not allowed/],
    [parent, 'Lake Days', { name: 'Ava', date_of_birth: '2021-01-01', user_id: 'me' }, /Only the school/],
  ] as const
  for (const [line, name, who, refusal] of refusals) assert.match(await register(line, name, who), refusal)

  // Staff register guests, too, and a cancelled place is free again, its bill gone.
  const mail = `${Date.now()}@example.test`
  const profile = { first_name: 'Ana', last_name: 'Ruiz', sex: 'female', phone: '+41791234567', addresses: [] }
  const guest_user = { email: mail, guest_user_profile: profile }
  const { guest_user_id: user_id } = await office('POST /camps/register_guest_user', { guest_user })
  assert.match(await office('POST /camps/register_guest_user', { guest_user }), /already taken/)
  const ava = { name: 'Ava', date_of_birth: '2021-01-01', user_id }
  const place = await register(office, 'Climbing Days', { ...ava, admin_fine: true })
  assert.match(await register(office, 'Climbing Days', ava), /already/)
  assert.equal((await office(`GET /guest_users?${query({ query: mail })}`)).users.length, 1)
  assert.match(await parent('GET /guest_users'), /Only the school/)
  assert.deepEqual(
    (await openBills(office, 'camp')).map(({ amount }) => amount),
    ['240.00'],
  )
  for (let i = 0; i < 2; i++) assert.deepEqual(await office(`PUT /camps/${place.id}/cancel_participation`), {})
  assert.deepEqual(await openBills(office, 'camp'), [])
})

test('a cancelled bill asks for nothing, keeps the place, and counts as no payment', async () => {
  const [parent, office] = [await openLine('parent4'), await openLine('admin')]
  const camp = campId('Forest Camp')
  const { id } = await parent(`PUT /camps/${camp}/register_for_camp`, {
    participation: { child_id: malin, late_registered: false },
  })
  const [bill] = await openBills(parent, 'camp')
  const mark = (state: string) => office(`PUT /bills/${bill!.ref_id}`, { state })
  const read = async () => {
    const search = query({ camp_id: camp, child_id: malin })
    const { registered, payment_status } = (await parent(`GET /camps/participation_details?${search}`))
      .participation_details
    const { camp_participants } = await office(`GET /camps/camp_participants?${query({ camp_id: camp, per_page: 50 })}`)
    const place = camp_participants.find(({ ref_id }: { ref_id: string }) => ref_id === id)
    return [registered, payment_status, place.payment_status]
  }
  await mark('cancelled')
  assert.deepEqual(await read(), [true, 'paid', 'unpaid'], 'nothing is due, and nobody has paid')
  assert.match(await pay(parent, 'Store::Participation', id), /nothing to pay/)
  await mark('pending')
  assert.deepEqual(await read(), [true, 'unpaid', 'unpaid'])
})

test('the parts of each bill make its sum', async () => {
  const office = await openLine('admin')
  const filter = { state: null, stage: null, period: 'yearly', billing_start_date: today(), tag: [] }
  const { bills } = (await office(`GET /bills?${query({ per_page: 500, filter })}`)) as { bills: Bill[] }
  const sumOf = (charges: BillCharge[] = []) =>
    charges.reduce((sum, { cost, remarks }) => sum + Number(cost) * (remarks === 'deductions' ? -1 : 1), 0)
  const withParts = bills.filter(({ charges, residual_break_down }) => charges || residual_break_down)
  assert.ok(withParts.length > 20)
  for (const { amount, charges, residual_break_down: change } of withParts)
    assert.equal((change ? sumOf(change.new) - sumOf(change.old) : sumOf(charges)).toFixed(2), amount)
})

test('a camp of the office keeps its own figures, and children find those that are meant for them', async () => {
  const [office, parent] = [await openLine('admin'), await openLine('parent4')]
  const { rooms } = await office('GET /groups/rooms?query=cedar')
  const camp = { name: 'Kites', description: 'In the wind.', cost: '80', slots: '007', dates: [addDays(today(), 30)] }
  await office('POST /camps', { camp: { ...camp, group_ids: [rooms[0].ref_id], including_meal: true } })
  const find = async (line: Line, filter: object) =>
    (await line(`GET /camps?${query({ per_page: 100, filter, sort_by: { created_at: 'desc' } })}`)).camps
  const [found] = await find(office, { group: [rooms[0].ref_id] })
  assert.deepEqual([found.name, found.slots, found.total_cost], ['Kites', 7, 90])
  assert.equal((await find(parent, { child_id: jonah, group: [] }))[0].name, 'Kites')
  assert.equal((await find(parent, { child_id: malin, group: [] }))[0].name, 'Forest Camp')

  await office(`PUT /camps/${found.ref_id}`, { camp: { ...found, total_cost: 1, banner: {}, cost: 100 } })
  assert.equal((await parent(`GET /camps/${found._id}`)).camp.total_cost, 110)
  const urs = await openLine('urs.baumann')
  assert.match(await urs(`PUT /camps/${found.ref_id}`, { camp: found }), /not allowed/)
  assert.match(await urs(`DELETE /camps/${found.ref_id}`), /not allowed/)
  assert.deepEqual(await office(`DELETE /camps/${found.ref_id}`), {})
})

test('extra days are for days without care, cost something for the youngest only, and are paid together or singly', async () => {
  const [parent, office] = [await openLine('parent4'), await openLine('admin')]
  const [first, second, third] = next(true) as [string, string, string]
  const order = (line: Line, child_id: string, ...days: string[]) =>
    line('POST /extra_days', { extra_days: { child_id, date_time_slots: days.map(date => ({ date })), total_cost: 0 } })
  const { done } = await order(parent, malin, first, second)
  assert.deepEqual(
    (await openBills(parent, 'extra_day')).map(({ amount }) => amount),
    ['160.00', '160.00'],
  )
  const [one] = await openBills(parent, 'extra_day')
  await pay(parent, 'Bill', one!.ref_id)
  assert.equal(await pay(parent, 'Store::ExtraDayBillable', done), '160.00')
  assert.match(await pay(parent, 'Store::ExtraDayBillable', done), /paid already/)

  const read = async (state = 'active') => {
    const { requests } = await parent(`GET /extra_days?${query({ per_page: 500, filter: { state } })}`)
    return requests as { ref_id: string; date: string; child_details: { _id: string } }[]
  }
  const request = (await read()).find(({ date }) => date === second)!
  assert.equal(request.child_details._id, malin)
  const change = (id: string, state: string, date: string) => parent(`PUT /extra_days/${id}`, { state, date })
  assert.match(await change(request.ref_id, 'active', first), /already/)
  assert.deepEqual(await change(request.ref_id, 'active', second), {})
  assert.deepEqual(await change(request.ref_id, 'active', third), {})
  const begun = (await read()).find(({ date }) => date === today())!
  assert.match(await change(begun.ref_id, 'cancelled', today()), /has begun/)

  const refusals = [
    [order(parent, malin, first), /already/],
    [order(parent, malin, next(false)[0]!), /comes on that day anyway/],
    [order(parent, malin, second, second), /each day once/],
    [order(await openLine('parent2'), malin, second), /not allowed/],
    [order(await openLine('pickup'), malin, second), /not allowed/],
    [order(await openLine('parent3'), curdin, next(true)[0]!), /Curdin starts at the school on/],
  ] as const
  for (const [answer, refusal] of refusals) assert.match(await answer, refusal)

  // Staff name the child by its other id. An extra day has hours, to which others can be added.
  const { children } = await office('GET /children?query=malin')
  await order(office, children[0].ref_id, second)
  const hours = { date: second, start_time: '16:00', end_time: '17:00', flag: 'afternoon' }
  const balance = async () => (await parent(`GET /vouchers/${malin}/my_voucher`)).my_voucher.remaining_hours
  await parent(`POST /vouchers/${malin}/avail_extra_hours`, { extra_hours: { date_time_slots: [hours] } })
  assert.equal(await balance(), 3)
  const { attendance } = await parent(
    `GET /attendance/${malin}/child_attendance?${query({ filter: { period: 'daily', date: second } })}`,
  )
  assert.deepEqual([attendance[0].actual_sign_in_time, attendance[0].actual_sign_out_time], ['08:30:00', '17:00:00'])
  const added = (await read()).find(({ date }) => date === second)!
  for (let i = 0; i < 2; i++) await change(added.ref_id, 'cancelled', second)
  assert.equal(await balance(), 4)
  assert.deepEqual(await openBills(parent, 'extra_day'), [])
})

test('extra hours are taken from what has been paid for, by the begun hour, and return when they are cancelled', async () => {
  const [parent, office] = [await openLine('parent4'), await openLine('admin')]
  const [day, other] = next(false) as [string, string]
  const balance = async () => {
    const { my_voucher } = await parent(`GET /vouchers/${malin}/my_voucher`)
    return [my_voucher.remaining_hours, my_voucher.total_hours]
  }
  const book = (line: Line, ...slots: object[]) =>
    line(`POST /vouchers/${malin}/avail_extra_hours`, { extra_hours: { date_time_slots: slots } })
  const early = { date: day, start_time: '07:30', end_time: '08:30', flag: 'morning' }
  const late = { date: day, start_time: '16:00', end_time: '17:15', flag: 'afternoon' }
  const timing = async (params = {}) =>
    (await parent(`GET /vouchers/${malin}/schedule_end_time?${query({ date: day, ...params })}`)).schedule_timing

  assert.match(await book(parent, early, { ...late, end_time: '18:00' }, { ...late, date: other }), /4 hours left.* 5/)
  await book(parent, early, late)
  assert.deepEqual(await balance(), [1, 10])
  assert.deepEqual(await timing(), { start_time: '', end_time: '' })
  assert.deepEqual(await timing({ edit: true, flag: 'morning' }), { start_time: '08:30', end_time: '' })
  assert.match(await book(office, early), /already/)
  assert.match(await book(office, { ...late, date: other, end_time: '18:01' }), /open from 07:30 to 18:00/)

  const { requests } = await parent(`GET /vouchers/extra_hour_requests?${query({ filter: { state: 'active' } })}`)
  const request = requests.find(({ date, flag }: typeof late) => date === day && flag === 'afternoon')
  const change = { extra_hour_request: { ...late, date: other, end_time: '18:00' } }
  for (let i = 0; i < 2; i++) await parent(`PUT /vouchers/${request.ref_id}/update_extra_hour_request`, change)
  assert.deepEqual(await balance(), [1, 10])
  for (let i = 0; i < 2; i++) await parent(`PUT /vouchers/${request.ref_id}/cancel_extra_hour`)
  assert.deepEqual(await balance(), [3, 10])

  // The oldest pack is the one that is sold, at its own price, and counts when it has been paid.
  const { vouchers } = await parent(`GET /vouchers?${query({ sort_by: { created_at: 'asc' } })}`)
  assert.equal(vouchers[0].price, 120)
  const my_voucher = { title: 'Mine', total_hours: 999, quantity: 2, total_cost: 1, child_id: malin }
  const { transaction_id } = await parent('POST /vouchers/purchase_voucher', { my_voucher })
  assert.deepEqual(await balance(), [3, 10])
  assert.deepEqual(await billsOf(parent, 'voucher'), [])
  assert.equal(await pay(parent, 'Store::VoucherTransaction', transaction_id), '240.00')
  assert.deepEqual(await balance(), [23, 30])
  assert.equal((await billsOf(parent, 'voucher'))[0]!.state, 'paid')
})
