import type { PlanCost } from '@/core/api/carePlans'
import { discountCost } from './discountCost'

test('a staff discount lowers the tuition alone', () => {
  const part = (cost: number) => ({ cost, day: 4, selected_days: [], start_time: '08:00', end_time: '12:00' })
  const cost: PlanCost = {
    mornings: part(1000),
    afternoons: part(500),
    special_days: part(80),
    total_cost: 1680,
    extended_care: { early_birds: part(100) },
  }
  expect(discountCost(cost, 10)).toEqual({ ...cost, discounted_total_cost: 1530 })
  expect(discountCost({ mornings: part(1000), total_cost: 1000 }, 100).discounted_total_cost).toBe(0)
  expect(discountCost(cost)).toBe(cost)
})
