import ban from 'lucide/dist/esm/icons/ban.mjs'
import loader from 'lucide/dist/esm/icons/loader.mjs'
import franc from 'lucide/dist/esm/icons/swiss-franc.mjs'
import { BillState } from '@/core/enums/bills'

const payment = { icon: franc, refusal: 'BTN_CANCEL' }
/** "Cancel" would be taken for the answer here. */
const cancellation = { icon: ban, refusal: 'LABEL_NO' }

const markAs = (word: string, state: BillState, kind: typeof payment, menuIcon = kind.icon) => ({
  ...kind,
  menuIcon,
  name: `Mark as ${word}`,
  question: `Are you sure you want to mark this bill as ${word.toLowerCase()}?`,
  /** What the bill becomes. */
  state,
})
export type BillChange = ReturnType<typeof markAs>

const paid = markAs('Paid', BillState.PAID, payment)
const unpaid = markAs('Unpaid', BillState.PENDING, payment)
const cancelled = markAs('Cancelled', BillState.CANCELLED, cancellation)
const pending = markAs('Pending', BillState.PENDING, cancellation, loader)

/** What the office can make of a bill, by the tab in which it stands. */
export const changesIn: Record<BillState, BillChange[]> = {
  overdue: [paid],
  pending: [paid, cancelled],
  paid: [unpaid],
  cancelled: [pending],
}
