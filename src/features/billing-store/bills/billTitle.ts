import type { Bill, Invoice } from '@/core/api/bills'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { money } from '@/core/utils/money'

/** The number that people know. */
export const invoiceNumber = (invoice?: Invoice) => invoice?.bexio_invoice_number || invoice?.number

/** Tells a bill from the others of its family, many of which are of the same amount. */
export const billTitle = ({ actor, amount, invoice }: Bill) =>
  ArrayUtils.joinTruthyStrings([actor?.name, money(amount, 'CHF 475'), invoiceNumber(invoice)], ', ')
