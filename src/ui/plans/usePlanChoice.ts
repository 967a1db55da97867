import { skipToken } from '@reduxjs/toolkit/query'
import { useState } from 'react'
import {
  type PlanFragmentParams,
  type PreferredPlans,
  useCheckMinimumHoursQuery,
  usePlanCostQuery,
  usePlanFragmentQuery,
} from '@/core/api/carePlans'
import { findFault, useFilterSchedulerPlanFragments } from './planOptions'

/** Whose options are on offer. */
type Offer = Omit<PlanFragmentParams, 'option' | 'types'>

/** What a child of an age can have. */
function usePlanOptions(offer: Offer | undefined) {
  const ask = (option: string, types: string) => (offer ? { params: { ...offer, option, types } } : skipToken)
  const mornings = usePlanFragmentQuery(ask('morning', 'standard'))
  const afternoons = usePlanFragmentQuery(ask('afternoon', 'standard'))
  const extras = usePlanFragmentQuery(ask('morning,afternoon', 'add_on,special'))
  const extendedCare = useFilterSchedulerPlanFragments(extras.currentData)
  return {
    mornings: mornings.currentData,
    afternoons: afternoons.currentData,
    extendedCare,
    /** What can be added to the mornings, each option by itself. */
    additions: [...(afternoons.currentData ?? []), ...(extras.currentData ?? [])],
    failed: [mornings, afternoons, extras].filter(read => read.isError),
  }
}

export type PlanChoice = ReturnType<typeof usePlanChoice>

/**
 * The plan in the making, what it can consist of, what it costs, and what the school says of its hours. Its owner keeps
 * what can be booked; a choice that still lacks days is a trial, which goes with the card on which it was begun.
 */
export function usePlanChoice(chosen: PreferredPlans, offer: Offer | undefined) {
  const options = usePlanOptions(offer)
  const chosenId = chosen.mornings?.option_id
  const index = options.mornings?.findIndex(({ _id }) => _id === chosenId) ?? -1
  const plan = { ...chosen, plan_id: options.mornings?.[index]?.plan_id ?? chosen.plan_id }
  const [trial, tryPlan] = useState<PreferredPlans>()
  const preferred_plans = trial ?? plan

  const isReady = options.mornings !== undefined && offer !== undefined
  const cost = usePlanCostQuery(isReady && chosenId ? { body: { preferred_plans } } : skipToken)
  const hours = useCheckMinimumHoursQuery(
    isReady ? { body: { preferred_plans, date_of_birth: offer.dob, age_group_id: offer.age_group_id } } : skipToken,
  )
  return {
    plan,
    trial,
    tryPlan,
    options,
    /** The position of the chosen mornings; -1 for none. */
    index,
    /** That of the plan before its last change, while the new one is on its way. */
    cost: chosenId && !cost.isError ? cost.data : undefined,
    isCostOld: cost.isFetching,
    costRead: cost,
    hoursRead: hours,
    /** Why the plan can't be sent, though it was kept. */
    fault: findFault(plan, options.additions),
  }
}
