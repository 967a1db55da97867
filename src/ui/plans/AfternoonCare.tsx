import type { ChosenOption, PlanFragment, PreferredPlans } from '@/core/api/carePlans'
import { Loader } from '@/ui/basics/Loader'
import { DayOptions } from './DayOptions'
import { isForSeveralCounts, type PlanOption, useFilterSchedulerPlanFragments } from './planOptions'

export type AfternoonCareProps = {
  /** Nothing while they load. */
  availableAfternoonPlans?: PlanFragment[]
  studentPlans: PreferredPlans
  onUpdatePlan: (part: ChosenOption) => void
  onBack: () => void
}

export function getPlanTitleLabel(option: PlanOption, offered: string[]) {
  if (isForSeveralCounts(option) && offered.length > 1)
    return `1 - ${Math.min(option.ids!.length, offered.length)} Afternoons`
  return `${option.day} Afternoon${option.day > 1 ? 's' : ''}`
}

/** Adds afternoons to the chosen mornings. */
export function AfternoonCare({ availableAfternoonPlans, studentPlans, onUpdatePlan, onBack }: AfternoonCareProps) {
  const options = useFilterSchedulerPlanFragments(availableAfternoonPlans)
  const mornings = studentPlans.mornings?.selected_days ?? []
  if (!options) return <Loader />
  return (
    <DayOptions
      label="Afternoons"
      note={{
        emoji: '☀️',
        description:
          'You can choose the type of afternoon plans and specify for which day of the week you want to add it to.',
      }}
      options={options.filter(({ day }) => day <= mornings.length)}
      baseDays={mornings}
      part={studentPlans.afternoons}
      titleOf={getPlanTitleLabel}
      takesAllDays={(option, offered) => !isForSeveralCounts(option) && offered.length === option.day}
      onChange={onUpdatePlan}
      onBack={onBack}
    />
  )
}
