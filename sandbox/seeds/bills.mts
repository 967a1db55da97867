import { randomUUID } from 'node:crypto'
import type { Bill, BillCharge } from '../../src/core/api/bills.ts'
import { addDays, today } from '../days.mts'
import { settings } from '../settings.mts'
import { totalOf } from './care.mts'
import type { Child } from './children.mts'
import { idOf } from './ids.mts'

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
  seed: Pick<StoredBill, 'tag' | 'child_id' | 'parent_ids'> & { charges: (BillCharge & { cost: string })[] },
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

/** Without an `amount` it is for a month of the child's own plan. */
type Seed = Partial<StoredBill> & Pick<StoredBill, 'state'>

/** Bills are looked through by the year, which may have begun yesterday. */
const inThisYear = (day: string) => [day, `${today().slice(0, 4)}-01-01`].sort()[1]!

/** When things were ordered whose bills are to stand below those that the office looks after now. */
export const monthsAgo = () => inThisYear(addDays(today(), -60))

const monthOf = (day: string) =>
  new Date(`${day}T12:00:00Z`).toLocaleDateString('en', { month: 'long', timeZone: 'UTC' })

const units: BillCharge[] = [
  { service: 'Unit', cost: '320.00', start_time: '08:00', end_time: '12:00', quantity: 4 },
  { service: 'Unit', cost: '0.00', quantity: 0 },
  { service: 'Unit', cost: '145.00', start_time: '13:00', end_time: '15:30', quantity: 2 },
  { service: 'extended care', cost: '0', quantity: 1 },
  { event: 'Pottery', cost: '25.00', quantity: 1 },
  { service: 'Sibling discount', cost: '15.00', quantity: 1, remarks: 'deductions' },
]

const changeOfPlan = {
  old: [
    { service: 'mornings', cost: '900.00' },
    { service: 'extended care', cost: '120.00' },
    { service: 'Sibling discount', cost: '50.00', remarks: 'deductions' },
  ],
  new: [
    { service: 'mornings', cost: '900.00', start_time: '08:00', end_time: '12:00', quantity: 5 },
    { service: 'afternoons', cost: '720.00', start_time: '12:00', end_time: '17:00', quantity: 3 },
    { service: 'Sibling discount', cost: '80.00', quantity: 1, remarks: 'deductions' },
  ],
}

const lunches: BillCharge[] = [
  { service: 'meal', cost: '138.50', quantity: 11 },
  { event: 'Birthday cake', cost: '12.00', quantity: 1 },
]

export function seedBills(children: Child[]): StoredBill[] {
  let count = 100
  const bill = (child: Child, { state, ...seed }: Seed): StoredBill => {
    count += 1
    const issue_date = seed.issue_date ?? inThisYear(addDays(today(), -(count % 9) - (state === 'overdue' ? 31 : 1)))
    const number = seed.invoice?.number ?? `INV-${count}`
    const _id = idOf(`bill ${count}`)
    return {
      _id,
      ref_id: idOf(`${_id}, by reference`),
      state,
      tag: 'tuition',
      currency: 'CHF',
      issue_date,
      month: monthOf(issue_date),
      amount: totalOf(child.care.plan ?? {}).toFixed(2),
      billing_start_date: `${issue_date.slice(0, 8)}01`,
      billing_end_date: `${issue_date.slice(0, 8)}28`,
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

  return [
    overdue(lena, '475.00', { charges: units }),
    overdue(ida, '570.00', { tag: 'change_request', residual_break_down: changeOfPlan }),
    overdue(lena, '200.00', {
      tag: 'wait_list',
      child_id: undefined,
      billing_start_date: undefined,
      billing_end_date: undefined,
    }),
    overdue(moritz, undefined, { invoice: undefined }),
    overdue(moritz, '90.10', { tag: 'camp', invoice: invoice('2026/117') }),
    overdue(ida, '62.20', {
      tag: 'meal',
      charges: [{ service: 'meal', cost: '62.20', quantity: 5 }],
      invoice: invoice('LOST-1'),
    }),
    ...[lena, ida, moritz].flatMap(child => [overdue(child), overdue(child, '35.70', { tag: 'meal' })]),
    bill(lena, { state: 'pending', amount: '150.50', tag: 'meal_subscription', charges: lunches }),
    bill(ida, { state: 'pending', isTransferred: true }),
    bill(lena, { state: 'paid', payment_mode: 'Credit card' }),
    bill(moritz, { state: 'paid', amount: '320.00', tag: 'voucher' }),
    bill(ida, { state: 'cancelled', amount: '45.00', tag: 'booking' }),
    ...others.slice(0, 23).map((child, i) =>
      bill(child, {
        state: 'paid',
        tag: i % 5 === 0 ? 'enrollment' : 'tuition',
        ...(i % 3 > 0 && { payment_mode: 'Credit card' }),
      }),
    ),
    ...others.slice(23, 30).map(child => bill(child, { state: 'pending' })),
    ...others.slice(30, 33).map(child => overdue(child, '1120.00', { tag: 'booking' })),
  ]
}

const invoice = (number: string): Bill['invoice'] => ({
  number,
  url: `${settings.site}/storage/${encodeURIComponent(number)}`,
  bexio_invoice_id: number.replace(/\W/g, ''),
  bexio_invoice_number: number,
})
