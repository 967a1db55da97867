import { useState } from 'react'
import { View } from 'react-native'
import type { PlanFragment } from '@/core/api/carePlans'
import { Loader } from '@/ui/basics/Loader'
import { ShortNote } from '@/ui/notes/ShortNote'
import { Unread } from '@/ui/notes/Unread'
import { CostInfo } from './PlanPrice'
import { useMapMorningPlanDays } from './planOptions'
import { SchedulerMorningsExpandable } from './SchedulerMorningsExpandable'
import type { PlanChoice } from './usePlanChoice'

const hasAdditions = ({ afternoons, extended_care, special_days }: PlanChoice['plan']) =>
  [afternoons, extended_care?.early_birds, extended_care?.evenings].some(part => part?.option_id) ||
  Boolean(special_days?.option_ids.length)

type MorningChoiceProps = {
  choice: PlanChoice
  /** Told the option, and the first weekday if somebody has chosen one. */
  onChoose: (option: PlanFragment, firstDay?: string) => void
  onAdd: () => void
}

/** The mornings of a plan in the making, with its price and what the school says of its hours. */
export function MorningChoice({ choice, onChoose, onAdd }: MorningChoiceProps) {
  const { plan, options, index, cost, isCostOld, costRead, hoursRead } = choice
  const { mornings } = options
  const selectedDays = useMapMorningPlanDays(index, plan, mornings, isCostOld ? undefined : cost)
  /** Whether the last choice has taken something away. */
  const [isCleared, setCleared] = useState(false)
  const objection = hoursRead.data?.message

  const choose = (position = -1, firstDay?: string) => {
    const option = mornings?.[position]
    if (!option) return
    setCleared(hasAdditions(plan))
    onChoose(option, firstDay)
  }

  return (
    <>
      {mornings && options.afternoons && options.extendedCare ? (
        <SchedulerMorningsExpandable
          options={mornings}
          selectedScheduleOptionIndex={index}
          totalCost={cost?.total_cost}
          isCostOld={isCostOld}
          selectedDays={selectedDays}
          rightChild={cost && <CostInfo planCost={cost} />}
          onScheduleOptionChange={position => choose(position)}
          onStartingDayChange={firstDay => choose(index, firstDay)}
          onAddAfternoonExtendedCare={onAdd}
        />
      ) : (
        <View style={{ flex: 1 }}>
          <Loader />
        </View>
      )}
      <View aria-live="polite">
        {isCleared && !hasAdditions(plan) && (
          <ShortNote
            emoji="☝️"
            description="The afternoons and extended care that you had added went with the other mornings. Please add them again."
          />
        )}
      </View>
      {costRead.isError && (
        <Unread
          text="The price of this plan can’t be read right now. Its card names that of the mornings alone."
          retry={costRead.refetch}
        />
      )}
      {hoursRead.isError ? (
        <Unread text="Whether this plan has enough hours can’t be checked right now." retry={hoursRead.refetch} />
      ) : (
        objection &&
        objection !== 'valid' && <ShortNote emoji="🚫" description={objection} backgroundColor="error.50" />
      )}
    </>
  )
}
