import type { Bill } from '@/core/api/bills'

/** Whole cents, as 0.1 and 0.2 make no 0.3. What is no number counts nothing. */
const cents = ({ amount }: Bill) => Math.round(Number(amount) * 100) || 0

/** "1240.50" */
export const totalAmount = (bills: Bill[]) => (bills.reduce((sum, bill) => sum + cents(bill), 0) / 100).toFixed(2)
