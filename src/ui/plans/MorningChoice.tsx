import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import type { PlanFragment } from '@/core/api/carePlans'
import { Loader } from '@/ui/basics/Loader'
import { ShortNote } from '@/ui/notes/ShortNote'
import { Unread } from '@/ui/notes/Unread'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { PlanNotes, planColumn } from './PlanNotes'
import { CostInfo } from './PlanPrice'
import { additionsTo, useMapMorningPlanDays } from './planOptions'
import { SchedulerMorningsExpandable } from './SchedulerMorningsExpandable'
import type { PlanChoice } from './usePlanChoice'

type MorningChoiceProps = {
  choice: PlanChoice
  /** Told the option, and the first weekday if somebody has chosen one. */
  onChoose: (option: PlanFragment, firstDay?: string) => void
  onAdd: () => void
  /** Stand above and below the cards and scroll with them. */
  header: ReactNode
  footer?: ReactNode
}

/** The mornings of a plan in the making, with its price and what the school says of its hours. */
export function MorningChoice({ choice, onChoose, onAdd, header, footer }: MorningChoiceProps) {
  const { plan, options, index, cost, isCostOld, costRead, hoursRead, fault } = choice
  const { mornings } = options
  const selectedDays = useMapMorningPlanDays(index, plan, mornings, isCostOld ? undefined : cost)
  /** Whether the last choice has taken something away. */
  const [isCleared, setCleared] = useState(false)
  const hasAdditions = additionsTo(plan).length > 0
  const objection = hoursRead.data?.message

  const choose = (position = -1, firstDay?: string) => {
    const option = mornings?.[position]
    const begins = plan.mornings?.selected_days[0]
    // What is chosen already is no other choice, which would take away all that was added to it.
    if (!option || (position === index && begins && (firstDay ?? begins) === begins)) return
    setCleared(hasAdditions)
    onChoose(option, firstDay)
  }

  return (
    <>
      <OverlayBody style={{ flex: 1 }} contentContainerStyle={[planColumn, { flexGrow: 1 }]}>
        {header}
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
        {costRead.isError && (
          <Unread
            text="The price of this plan can’t be read right now. Its card names that of the mornings alone."
            retry={costRead.refetch}
          />
        )}
        {footer}
      </OverlayBody>
      <PlanNotes>
        {isCleared && !hasAdditions && (
          <ShortNote
            emoji="☝️"
            description="The afternoons and extended care that you had added went with the other mornings. Please add them again."
          />
        )}
        {fault && <ShortNote emoji="🚫" description={fault} backgroundColor="error.50" />}
        {hoursRead.isError ? (
          <Unread text="Whether this plan has enough hours can’t be checked right now." retry={hoursRead.refetch} />
        ) : (
          objection &&
          objection !== 'valid' && <ShortNote emoji="🚫" description={objection} backgroundColor="error.50" />
        )}
      </PlanNotes>
    </>
  )
}
