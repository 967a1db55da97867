import { randomUUID } from 'node:crypto'
import type { Bill, BillCharge } from '../../src/core/api/bills.ts'
import type { Voucher } from '../../src/core/api/vouchers.ts'
import { addDays, monthStart, today } from '../days.mts'
import { settings } from '../settings.mts'
import { type BookedPlan, optionsOf, priceOf, totalOf, weekdays } from './care.mts'
import type { Child } from './children.mts'
import { idOf } from './ids.mts'
import { choose } from './planOptions.mts'
import { lunchPrice, waitingListFee } from './priceList.mts'

/** A bill as the school keeps it; whom it is for is filled in when it is read. */
export type StoredBill = Omit<Bill, 'actor'> & {
  amount: string
  /** Absent from a bill for a place on the waiting list, which is the parent's own. */
  child_id?: string
  parent_ids: string[]
  /** The money has come by bank transfer, and nobody has noticed yet. */
  isTransferred?: boolean
}

/** What the parts of a bill come to, in CHF: each `cost` is that of all of its `quantity`, and deductions count against it. */
export const sumOf = (charges: BillCharge[]) =>
  charges.reduce(
    (cents, { cost, remarks }) => cents + Math.round(Number(cost) * 100) * (remarks === 'deductions' ? -1 : 1),
    0,
  ) / 100

/** What has been ordered in the store. Bills of next year aren't listed yet: such a bill is about the day of the order. */
export function storeBill(
  seed: Pick<StoredBill, 'tag' | 'child_id' | 'parent_ids' | 'month'> & { charges: (BillCharge & { cost: string })[] },
  day = today(),
): StoredBill {
  const _id = randomUUID()
  return {
    _id,
    ref_id: randomUUID(),
    invoice: invoice(`INV-${_id.slice(0, 8)}`),
    state: 'pending',
    amount: sumOf(seed.charges).toFixed(2),
    currency: 'CHF',
    month: monthOf(day),
    issue_date: day,
    billing_start_date: day,
    billing_end_date: day,
    ...seed,
  }
}

/** What was paid for at once, by card: no invoice was sent. */
export const paidBill = (seed: Parameters<typeof storeBill>[0]): StoredBill => ({
  ...storeBill(seed),
  state: 'paid',
  payment_mode: 'Credit card',
  invoice: undefined,
})

/** Without an `amount` it is for a month of the child's own plan. */
type Seed = Partial<StoredBill> & Pick<StoredBill, 'state'>

/** Bills are looked through by the year, which may have begun yesterday. */
const inThisYear = (day: string) => [day, `${today().slice(0, 4)}-01-01`].sort()[1]!

/** When things were ordered whose bills are to stand below those that the office looks after now. */
export const monthsAgo = () => inThisYear(addDays(today(), -60))

export const monthOf = (day: string) =>
  new Date(`${day}T12:00:00Z`).toLocaleDateString('en', { month: 'long', timeZone: 'UTC' })

const units: BillCharge[] = [
  { service: 'Unit', cost: '320.00', start_time: '08:00', end_time: '12:00', quantity: 4 },
  { service: 'Unit', cost: '0.00', quantity: 0 },
  { service: 'Unit', cost: '145.00', start_time: '13:00', end_time: '15:30', quantity: 2 },
  { service: 'extended care', cost: '0', quantity: 1 },
  { event: 'Pottery', cost: '25.00', quantity: 1 },
  { service: 'Deposit', cost: '15.00', quantity: 1, remarks: 'deductions' },
]

const lunches = (quantity: number) => ({ service: 'meal', cost: (quantity * lunchPrice).toFixed(2), quantity })

/** The parts of a plan at the prices of the list. */
const partsOf = (plan: Partial<BookedPlan>) =>
  optionsOf(plan).map(option => {
    const { part: service, start_time, end_time, day: quantity } = option
    return { service, cost: priceOf(option).toFixed(2), start_time, end_time, quantity }
  })

export function seedBills(children: Child[], pack: Pick<Voucher, 'title' | 'price'>): StoredBill[] {
  let count = 100
  const bill = (child: Child, { state, ...seed }: Seed): StoredBill => {
    count += 1
    const issue_date = seed.issue_date ?? inThisYear(addDays(today(), -(count % 9) - (state === 'overdue' ? 31 : 1)))
    const first = seed.billing_start_date ?? monthStart(issue_date)
    const number = seed.invoice?.number ?? `INV-${count}`
    const _id = idOf(`bill ${count}`)
    return {
      _id,
      ref_id: idOf(`${_id}, by reference`),
      state,
      tag: 'tuition',
      currency: 'CHF',
      issue_date,
      month: monthOf(first),
      amount: (seed.charges ? sumOf(seed.charges) : totalOf(child.care.plan ?? {})).toFixed(2),
      billing_start_date: first,
      billing_end_date: addDays(monthStart(first, 1), -1),
      child_id: child._id,
      parent_ids: child.parent_ids,
      invoice: {
        number,
        url: `${settings.site}/storage/${encodeURIComponent(number)}`,
        bexio_invoice_id: String(count),
      },
      ...seed,
    }
  }
  const named = (name: string) => children.find(({ basic_profile }) => basic_profile.first_name === name)!
  const [lena, ida, moritz] = [named('Lena'), named('Ida'), named('Moritz')]
  // Jana's family owes nothing, and never did.
  const others = children.filter(
    child => child.state === 'active' && child !== named('Jana') && !child.parent_ids.includes(lena.parent_ids[0]!),
  )
  const overdue = (child: Child, amount?: string, seed?: Partial<StoredBill>) =>
    bill(child, { state: 'overdue', ...(amount && { amount }), ...seed })

  // Each month has its tuition once. That of the first one is overdue.
  const lastMonth = { billing_start_date: inThisYear(monthStart(today(), -1)) }
  const thisMonth = { billing_start_date: monthStart(lastMonth.billing_start_date, 1) }
  // Ida's plan was changed when the tuition of that month had been billed already.
  const idasPlans = { stage: ida.basic_profile.stage, category_id: ida.plan_category_id! }
  const formerPlan = {
    mornings: choose(idasPlans, 'mornings', weekdays.slice(0, 4)),
    early_birds: choose(idasPlans, 'early_birds', ['Monday']),
  }
  const changeOfPlan = { old: partsOf(formerPlan), new: partsOf(ida.care.plan!) }

  return [
    overdue(lena, undefined, { tag: 'booking', charges: units }),
    overdue(ida, (sumOf(changeOfPlan.new) - sumOf(changeOfPlan.old)).toFixed(2), {
      tag: 'change_request',
      residual_break_down: changeOfPlan,
      ...lastMonth,
    }),
    overdue(lena, waitingListFee.toFixed(2), {
      tag: 'wait_list',
      child_id: undefined,
      billing_start_date: undefined,
      billing_end_date: undefined,
    }),
    overdue(moritz, '160.00', { tag: 'booking', invoice: undefined }),
    overdue(moritz, '90.10', { tag: 'camp', invoice: invoice('2026/117') }),
    overdue(ida, undefined, { tag: 'meal', charges: [lunches(5)], invoice: invoice('LOST-1') }),
    ...[lena, ida, moritz].flatMap(child => [
      overdue(child, child === ida ? totalOf(formerPlan).toFixed(2) : undefined, lastMonth),
      overdue(child, lunches(3).cost, { tag: 'meal' }),
    ]),
    bill(lena, {
      state: 'pending',
      tag: 'meal_subscription',
      charges: [lunches(11), { event: 'Birthday cake', cost: '12.50', quantity: 1 }],
    }),
    bill(ida, { state: 'pending', isTransferred: true, ...thisMonth }),
    bill(lena, { state: 'paid', payment_mode: 'Credit card', ...thisMonth }),
    bill(moritz, {
      state: 'paid',
      tag: 'voucher',
      charges: [{ event: pack.title, cost: pack.price.toFixed(2), quantity: 1 }],
    }),
    bill(ida, { state: 'cancelled', amount: '45.00', tag: 'booking' }),
    ...others.slice(0, 23).map((child, i) =>
      bill(child, {
        state: 'paid',
        ...((i % 5 === 0 || child.basic_profile.start_date! > today()) && firstBill(child)),
        ...(i % 3 > 0 && { payment_mode: 'Credit card' }),
      }),
    ),
    ...others.slice(23, 30).map(child => bill(child, { state: 'pending' })),
    ...others.slice(30, 33).map(child => overdue(child, '1120.00', { tag: 'booking' })),
  ]
}

/** That of the month in which a child's care begins. */
function firstBill({ care, basic_profile: { start_date } }: Child): Partial<StoredBill> {
  const fee = { event: 'Waiting list fee', cost: waitingListFee.toFixed(2), quantity: 1, remarks: 'deductions' }
  return {
    tag: 'enrollment',
    issue_date: inThisYear([start_date!, addDays(today(), -1)].sort()[0]!),
    month: monthOf(start_date!),
    charges: [...partsOf(care.plan!), fee],
  }
}

const invoice = (number: string): Bill['invoice'] => ({
  number,
  url: `${settings.site}/storage/${encodeURIComponent(number)}`,
  bexio_invoice_id: number.replace(/\W/g, ''),
  bexio_invoice_number: number,
})
