import { toCome } from '@/shell/pages/NotBuiltYet'

/** What the office does about vouchers, and about the extra hours that are paid with them. */
export const Voucher = toCome('Vouchers')
