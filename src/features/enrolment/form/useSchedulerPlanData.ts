import { skipToken } from '@reduxjs/toolkit/query'
import { useMyPlanQuery } from '@/core/api/carePlans'
import type { LeadChild } from '@/core/api/leads'
import { useAppSelector } from '@/core/store/createStore'
import { leadFormSelectors } from '@/core/store/leadFormSlice'
import { usePlanChoice } from '@/ui/plans/usePlanChoice'
import { discountCost } from '../draft/discountCost'

/** The plan that the school has for a child, and what the family has chosen of it. */
export function useSchedulerPlanData({ basic_profile: { dob, start_date }, preferred_plans }: LeadChild) {
  const { discount_type } = useAppSelector(leadFormSelectors.selectLeadForm)
  const planRead = useMyPlanQuery(dob && start_date ? { params: { dob, start_date } } : skipToken)
  const myPlan = planRead.currentData
  const { age_group_id, plan_category_id } = myPlan ?? {}
  const choice = usePlanChoice(
    preferred_plans,
    age_group_id && plan_category_id ? { age_group_id, plan_category_id, dob } : undefined,
  )
  return {
    myPlan,
    choice: { ...choice, cost: choice.cost && discountCost(choice.cost, discount_type) },
    failed: [planRead, ...choice.options.failed].filter(read => read.isError),
  }
}
