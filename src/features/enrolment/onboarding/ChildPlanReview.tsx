import { skipToken } from '@reduxjs/toolkit/query'
import { usePlanCostQuery } from '@/core/api/carePlans'
import type { LeadChild } from '@/core/api/leads'
import { useAppSelector } from '@/core/store/createStore'
import { leadFormSelectors } from '@/core/store/leadFormSlice'
import { LuLoadableView } from '@/ui/basics/LuLoadableView'
import { PlanCostView } from '@/ui/costs/PlanCostView'
import { LuAccordion } from '@/ui/layout/LuAccordion'
import { Unread } from '@/ui/notes/Unread'
import { discountCost } from '../draft/discountCost'

/** The care that was chosen for a child, and what it costs. */
export function ChildPlanReview({ student: { preferred_plans } }: { student: LeadChild }) {
  const { discount_type } = useAppSelector(leadFormSelectors.selectLeadForm)
  const hasPlan = preferred_plans.mornings.option_id !== ''
  const { currentData: cost, isError, refetch } = usePlanCostQuery(hasPlan ? { body: { preferred_plans } } : skipToken)
  return (
    <LuAccordion title="SCHEDULER" initiallyOpen testID="schedulerAccordion" borderColor="black12">
      {hasPlan && (
        <LuLoadableView isLoading={!cost && !isError}>
          {cost ? (
            <PlanCostView planCost={discountCost(cost, discount_type)} />
          ) : (
            <Unread text="The price can’t be read right now." retry={refetch} />
          )}
        </LuLoadableView>
      )}
    </LuAccordion>
  )
}
