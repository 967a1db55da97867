import type { PlanCost } from '@/core/api/carePlans'

/** The price of a care plan with a staff discount, in per cent. It lowers the tuition; all that is added costs the same. */
export function discountCost(cost: PlanCost, discount = 0): PlanCost {
  if (!discount) return cost
  const tuition = (cost.mornings?.cost ?? 0) + (cost.afternoons?.cost ?? 0)
  return { ...cost, discounted_total_cost: cost.total_cost - (tuition * discount) / 100 }
}
