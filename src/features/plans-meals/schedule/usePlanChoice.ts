import { skipToken } from '@reduxjs/toolkit/query'
import { useCheckMinimumHoursQuery, usePlanCostQuery, usePlanFragmentQuery } from '@/core/api/carePlans'
import type { Student } from '@/core/api/children'
import { useFilterSchedulerPlanFragments } from '@/ui/plans/planOptions'
import { useStudentSchedule } from './studentSchedule'

/** What a child of an age can have. */
function usePlanOptions({ plan, plan_category_id = 'd', basic_profile: { dob } }: Student, age_group_id?: string) {
  const ask = (option: string, types: string) =>
    plan && age_group_id ? { params: { plan_category_id, age_group_id, dob, option, types } } : skipToken
  const mornings = usePlanFragmentQuery(ask('morning', 'standard'))
  const afternoons = usePlanFragmentQuery(ask('afternoon', 'standard'))
  const extras = usePlanFragmentQuery(ask('morning,afternoon', 'add_on,special'))
  const extendedCare = useFilterSchedulerPlanFragments(extras.currentData)
  return {
    mornings: mornings.currentData,
    afternoons: afternoons.currentData,
    extendedCare,
    failed: [mornings, afternoons, extras].filter(read => read.isError),
  }
}

/** The plan in the making, what it can consist of, what it costs, and what the school says of its hours. */
export function usePlanChoice(student: Student, ageGroupId?: string) {
  const { state } = useStudentSchedule()
  const options = usePlanOptions(student, ageGroupId)
  const chosenId = state.mornings?.option_id
  const index = options.mornings?.findIndex(({ _id }) => _id === chosenId) ?? -1
  const plan = { ...state, plan_id: options.mornings?.[index]?.plan_id ?? student.plan?.id }

  const isReady = options.mornings !== undefined && ageGroupId !== undefined
  const cost = usePlanCostQuery(isReady && chosenId ? { body: { preferred_plans: plan } } : skipToken)
  const hours = useCheckMinimumHoursQuery(
    isReady
      ? { body: { preferred_plans: plan, date_of_birth: student.basic_profile.dob, age_group_id: ageGroupId } }
      : skipToken,
  )
  return {
    plan,
    options,
    /** The position of the chosen mornings; -1 for none. */
    index,
    /** That of the plan before its last change, while the new one is on its way. */
    cost: chosenId && !cost.isError ? cost.data : undefined,
    isCostOld: cost.isFetching,
    costRead: cost,
    hoursRead: hours,
  }
}
