import { randomUUID } from 'node:crypto'
import type { ServerResponse } from 'node:http'
import type { CheckoutRequest, CheckoutScope, PaymentIntent } from '../../src/core/api/payments.ts'
import { markBill } from '../bills.mts'
import { guestsOf } from '../calendar.mts'
import { campById } from '../camps.mts'
import { childById } from '../families.mts'
import { waitingList } from '../leads.mts'
import { open, Refusal, userOf } from '../rest.mts'
import { type Payment, school } from '../school.mts'
import { paidBill, type StoredBill } from '../seeds/bills.mts'
import { settings } from '../settings.mts'
import { addHours } from '../vouchers.mts'

type Payable = {
  title: string
  amount: string
  isPaid: boolean
  /** Why nobody may pay for it. */
  refusal?: string
  pay: () => void
  /** The address of whom it is billed to. */
  payer: string
}

const mailOf = (ids: string[]) => school.people.find(({ _id }) => ids.includes(_id))!.email

/** What can be paid, by its id. The amount is the school's own, whatever a link or an app says. */
const payables: Partial<Record<CheckoutScope, (id: string) => Payable | undefined>> = {
  Bill: id =>
    payBills(
      school.bills.filter(({ ref_id }) => ref_id === id),
      ({ invoice }) => `Invoice ${invoice?.number ?? ''}`,
    ),
  Lead: waitingList,
  // Whoever pays for a place or a day settles its bill, and the other way round.
  'Store::Participation'(id) {
    const place = school.participations.find(({ _id, isCancelled }) => _id === id && !isCancelled)
    return payBills(
      school.bills.filter(({ _id }) => _id === place?.bill_id),
      () => campById(place!.camp_id).name,
    )
  },
  'Store::ExtraDayBillable'(id) {
    const days = school.extraDays.filter(({ order_id, state }) => order_id === id && state === 'active')
    return payBills(
      school.bills.filter(({ _id }) => days.some(({ bill_id }) => bill_id === _id)),
      () => 'Extra days',
    )
  },
  'Store::VoucherTransaction'(id) {
    const purchase = school.purchases.get(id)
    if (!purchase) return undefined
    const { child_id, pack, quantity, isPaid } = purchase
    const { parent_ids } = childById(child_id)
    const pay = () => {
      purchase.isPaid = true
      addHours(child_id, quantity * pack.total_hours)
      const charges = [{ event: pack.title, cost: (quantity * pack.price).toFixed(2), quantity }]
      school.bills.push(paidBill({ tag: 'voucher', child_id, parent_ids, charges }))
    }
    return { title: pack.title, amount: (quantity * pack.price).toFixed(2), isPaid, pay, payer: mailOf(parent_ids) }
  },
  Booking(id) {
    const booked = school.events
      .filter(({ payment_amount, state }) => payment_amount > 0 && state !== 'rejected' && state !== 'canceled')
      .flatMap(event => guestsOf(event).map(guest => ({ event, ...guest })))
      .find(({ booking }) => booking._id === id)
    if (!booked) return undefined
    const { event, parent, isPaid } = booked
    const pay = () => {
      event.payers.add(parent._id)
      event.bookings.set(parent._id, 'accepted')
    }
    return { title: event.name, amount: event.payment_amount.toFixed(2), isPaid, pay, payer: parent.email }
  },
}

/** What is left to pay of some bills; nothing when there are none, or none that is still wanted. */
function payBills(all: StoredBill[], title: (first: StoredBill) => string): Payable | undefined {
  const bills = all.filter(({ state }) => state !== 'cancelled')
  if (!bills[0]) return undefined
  const open = bills.filter(({ state }) => state !== 'paid')
  const cents = (open.length > 0 ? open : bills).reduce((sum, { amount }) => sum + Math.round(Number(amount) * 100), 0)
  return {
    title: title(bills[0]),
    amount: (cents / 100).toFixed(2),
    isPaid: open.length === 0,
    payer: mailOf(bills[0].parent_ids),
    pay() {
      for (const bill of open) markBill(bill, 'paid', 'Credit card')
    },
  }
}

const payableOf = ({ id, scope }: Partial<CheckoutRequest>) =>
  id && scope && Object.hasOwn(payables, scope) ? payables[scope]!(id) : undefined

open('POST /postfinance/checkout', ({ body, token }) => {
  const payable = payableOf(body ?? {})
  if (!payable) throw new Refusal(422, 'There is nothing to pay here.')
  if (payable.isPaid) throw new Refusal(422, 'This has been paid already.')
  if (payable.refusal) throw new Refusal(422, payable.refusal)
  const _id = randomUUID()
  const payer = userOf(token)?.email ?? payable.payer
  school.payments.set(_id, { request: body, amount: payable.amount, state: 'PENDING', payer })
  const payment_intent: PaymentIntent = {
    _id,
    redirects: { checkout_url: `${settings.site}/sandbox/checkout?id=${_id}` },
  }
  return { payment_intent }
})

open('GET /payment_status', ({ query }) => ({
  completed: payableOf(Object.fromEntries(query))?.isPaid ?? false,
}))

const listeners = new Map<ServerResponse, string>()

function tellState(id: string) {
  const payment = school.payments.get(id)
  if (!payment || payment.state === 'PENDING') return
  const data = JSON.stringify({ data: JSON.stringify({ state: payment.state }) })
  for (const [response, listened] of listeners)
    if (listened === id) response.write(`event: payment_intent_state\ndata: ${data}\n\n`)
}

open(
  'GET /payment_intent_state',
  ({ query, response }) => {
    const id = query.get('id') ?? ''
    response.writeHead(200, { 'content-type': 'text/event-stream', 'cache-control': 'no-store' })
    response.write(':\n\n')
    listeners.set(response, id)
    response.on('close', () => listeners.delete(response))
    // Whoever comes late learns how it ended.
    tellState(id)
    return undefined
  },
  true,
)

/** Ends every payment-state stream, as a lost connection does. */
export function hangUp() {
  for (const response of listeners.keys()) response.destroy()
}

/** What the provider of payments has before its customers. */
export function readPayment(id: string) {
  const payment = school.payments.get(id)
  const payable = payment && payableOf(payment.request)
  if (!payment || !payable) throw new Refusal(404, 'There is no such payment.')
  return { ...payable, amount: payment.amount, isCurrent: payable.amount === payment.amount, state: payment.state }
}

/** The page on which people end up promises them a mail, however it has ended. */
function mailOutcome({ state, payer: to }: Payment, { title, amount }: Payable) {
  const subject = state === 'FULFILL' ? 'Thank you for your payment' : 'Your payment has failed'
  const outcome = state === 'FULFILL' ? 'We have received' : 'Nothing was charged of'
  school.mails.push({ to, subject, text: `${outcome} CHF ${amount}: ${title}.` })
}

export function endPayment(id: string, isPaid: boolean) {
  const payable = readPayment(id)
  const payment = school.payments.get(id)!
  if (payment.state !== 'PENDING') return payment.state
  // Somebody else may have been faster, or have added to it: nothing is paid twice, nor another sum than the one shown.
  const isWanted = payable.isCurrent && !payable.isPaid && !payable.refusal
  payment.state = isPaid && isWanted ? 'FULFILL' : 'FAILED'
  if (payment.state === 'FULFILL') payable.pay()
  mailOutcome(payment, payable)
  tellState(id)
  return payment.state
}
