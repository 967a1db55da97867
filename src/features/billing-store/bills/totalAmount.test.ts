/*
 * Checks the total for no bills, for sums with cents and for amounts that are no numbers.
 */
import type { Bill } from '@/core/api/bills'
import { totalAmount } from './totalAmount'

test.each([
  [[], '0.00'],
  [['1240.00', '35.70', '0.05'], '1275.75'],
  [['abc', undefined, '150.5'], '150.50'],
])('bills of %j come to %s', (amounts, total) => {
  expect(totalAmount(amounts.map(amount => ({ amount }) as Bill))).toBe(total)
})
