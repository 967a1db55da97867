import { tellBoard } from './leads.mts'
import { school } from './school.mts'
import type { StoredBill } from './seeds/bills.mts'
import { document } from './seeds/files.mts'

/** Notes what has become of a bill. The board of leads shows whose enrolment is paid. */
export function markBill(bill: StoredBill, state: StoredBill['state'], payment_mode?: string) {
  Object.assign(bill, { state, payment_mode })
  if (bill.tag === 'enrollment') tellBoard()
}

/** Bills something to a family, and mails it the invoice. */
export function issueBill(bill: StoredBill) {
  school.bills.push(bill)
  const { number, url } = bill.invoice!
  // In a large school not every parent has an account.
  const payer = school.people.find(({ _id }) => _id === bill.parent_ids[0])
  if (payer) school.mails.push({ to: payer.email, subject: `Invoice ${number}`, text: url })
}

/** The invoice of that number, with what the bill says by now. One has got lost. */
export function printInvoice(number: string) {
  const bill = school.bills.find(({ invoice }) => invoice?.number === number)
  if (!bill || number === 'LOST-1') return undefined
  const parts = (bill.charges ?? []).flatMap(({ event, service = '', cost, quantity, remarks }) =>
    quantity === 0 ? [] : `${event ?? service}: ${remarks ? '-' : ''}${cost}`,
  )
  return document(`${number}.pdf`, `Invoice ${number}`, ...parts, `${bill.month}: CHF ${bill.amount}`)
}
