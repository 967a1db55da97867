import type { PlanCost } from '@/core/api/carePlans'
import { withDiscount } from './withDiscount'

const part = (cost: number) => ({ selected_days: ['Monday'], start_time: '08:00', end_time: '12:00', day: 1, cost })
const plan: PlanCost = { mornings: part(1000), afternoons: part(500), total_cost: 1500 }
const more = { ...plan, extended_care: { evenings: part(90) }, special_days: part(45), total_cost: 1635 }

test.each([
  ['nothing off', plan, undefined, undefined],
  ['nothing off for a code without effect', plan, 0, undefined],
  ['tuition', plan, 10, 1350],
  ['tuition alone', more, 10, 1485],
  ['all tuition', more, 100, 135],
])('staff pay %s', (_, cost, percent, total) => {
  expect(withDiscount(cost, percent)).toEqual({ ...cost, discounted_total_cost: total })
})
