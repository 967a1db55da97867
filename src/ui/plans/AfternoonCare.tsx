import type { ChosenOption, PlanFragment } from '@/core/api/carePlans'
import { Loader } from '@/ui/basics/Loader'
import { DayOptions, type PlanStepProps } from './DayOptions'
import { isForSeveralCounts, type PlanOption, useFilterSchedulerPlanFragments } from './planOptions'

export type AfternoonCareProps = PlanStepProps & {
  /** Nothing while they load. */
  availableAfternoonPlans?: PlanFragment[]
  onUpdatePlan: (choice: ChosenOption) => void
}

export function getPlanTitleLabel(option: PlanOption, offered: string[]) {
  if (isForSeveralCounts(option) && offered.length > 1)
    return `1 - ${Math.min(option.ids!.length, offered.length)} Afternoons`
  return `${option.day} Afternoon${option.day > 1 ? 's' : ''}`
}

/** Adds afternoons to the chosen mornings. */
export function AfternoonCare({ availableAfternoonPlans, onUpdatePlan, ...step }: AfternoonCareProps) {
  const options = useFilterSchedulerPlanFragments(availableAfternoonPlans)
  const mornings = step.studentPlans.mornings?.selected_days ?? []
  if (!options) return <Loader />
  return (
    <DayOptions
      {...step}
      part="afternoons"
      label="Afternoons"
      note={{
        emoji: '☀️',
        description:
          'You can choose the type of afternoon plans and specify for which day of the week you want to add it to.',
      }}
      options={options.filter(({ day }) => day <= mornings.length)}
      baseDays={mornings}
      titleOf={getPlanTitleLabel}
      takesAllDays={(option, offered) => !isForSeveralCounts(option) && offered.length === option.day}
      onChange={onUpdatePlan}
    />
  )
}
