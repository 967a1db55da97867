import type { PlanCost } from '@/core/api/carePlans'

/** The price of a plan, with what it comes to for a family of the school's staff: their code takes off tuition only. */
export function withDiscount(cost: PlanCost, percent: number | undefined): PlanCost {
  if (!percent) return cost
  const tuition = (cost.mornings?.cost ?? 0) + (cost.afternoons?.cost ?? 0)
  return { ...cost, discounted_total_cost: cost.total_cost - (tuition * percent) / 100 }
}
