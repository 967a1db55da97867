/*
 * Gives each bill state its text keys and colour tokens, as plain data without logic. The record
 * is keyed by `BillState`, so a state without a look here does not compile.
 */
import type { BillState } from '@/core/enums/bills'
import type { ColorToken } from '@/ui/theme/theme'

/**
 * The optional parts are read as `undefined` where a state leaves them out. `paid` has neither a
 * summary nor `payNow`, and `cancelled` has a summary but no `payNow`.
 */
type BillLook = {
  /** Texts are keys. */
  title: string
  /** What stands above the list, with the total. */
  summary?: { amtDescription: string; color: ColorToken; borderColor: ColorToken }
  bgColor?: ColorToken
  borderColor: ColorToken
  payNow?: string
}

/** How a parent sees the bills in each state. */
export const billLooks: Record<BillState, BillLook> = {
  overdue: {
    title: 'LABEL_OVERDUE_AMOUNT',
    summary: { amtDescription: 'HINT_AMOUNT_UNPAID', color: 'error.500', borderColor: 'error.500' },
    bgColor: 'secondary.50',
    borderColor: 'paleRed50',
    payNow: 'LABEL_PAY_NOW',
  },
  pending: {
    title: 'LABEL_AMOUNT_UNPAID',
    summary: { amtDescription: 'HINT_AMOUNT_IN_PROGRESS', color: 'primary.700', borderColor: 'primary.500' },
    borderColor: 'primary.200',
    payNow: 'LABEL_PAY_NOW',
  },
  paid: { title: 'LABEL_AMOUNT_PAID', borderColor: 'success.200' },
  cancelled: {
    title: 'LABEL_CANCELLED',
    summary: { amtDescription: 'HINT_AMOUNT_CANCELLED', color: 'gray.500', borderColor: 'gray.500' },
    borderColor: 'gray.200',
  },
}
