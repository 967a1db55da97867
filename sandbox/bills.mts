import { tellBoard } from './leads.mts'
import type { StoredBill } from './seeds/bills.mts'

/** Notes what has become of a bill. The board of leads shows whose enrolment is paid. */
export function markBill(bill: StoredBill, state: StoredBill['state'], payment_mode?: string) {
  Object.assign(bill, { state, payment_mode })
  if (bill.tag === 'enrollment') tellBoard()
}
