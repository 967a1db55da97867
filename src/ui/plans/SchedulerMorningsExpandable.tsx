import type { ReactNode } from 'react'
import type { PlanFragment } from '@/core/api/carePlans'
import { DateUtils } from '@/core/utils/DateUtils'
import { money } from '@/core/utils/money'
import { LuExpandable } from '@/ui/choices/LuExpandable'
import { LuExpandableItem } from '@/ui/choices/LuExpandableItem'
import { StartingDate } from './StartingDate'
import type { DayRow } from './weekRows'

type SchedulerMorningsExpandableProps = {
  options: PlanFragment[]
  /** The position of the chosen option. The card that is open at first is its own. */
  selectedScheduleOptionIndex?: number
  /** What the whole plan costs, with all that was added to the mornings. */
  totalCost?: number
  /** The price is that of the plan before its last change. */
  isCostOld?: boolean
  /** The week as it was chosen. */
  selectedDays: DayRow[]
  /** Explains the price beside which it stands. */
  rightChild?: ReactNode
  /** Told the position of the card that was opened, or nothing when the open one was closed. */
  onScheduleOptionChange: (position: number | undefined) => void
  onStartingDayChange: (day: string, numberOfDays: number) => void
  onAddAfternoonExtendedCare: () => void
}

const numberWords: Record<number, string> = { 4: 'four', 5: 'five' }

/** How many mornings a week a child comes: the ground of every care plan. */
export function SchedulerMorningsExpandable({
  options,
  selectedScheduleOptionIndex = -1,
  totalCost,
  isCostOld,
  selectedDays,
  rightChild,
  onScheduleOptionChange,
  onStartingDayChange,
  onAddAfternoonExtendedCare,
}: SchedulerMorningsExpandableProps) {
  return (
    <LuExpandable
      aria-label="Mornings"
      allowToggle
      index={selectedScheduleOptionIndex < 0 ? undefined : selectedScheduleOptionIndex}
      chosen={selectedScheduleOptionIndex}
      onChange={onScheduleOptionChange}
    >
      {options.map(({ _id, day, cost, start_time, end_time }, i) => {
        const isChosen = i === selectedScheduleOptionIndex
        const calculateAmount = () => money((isChosen && totalCost) || cost)
        return (
          <LuExpandableItem
            key={_id}
            title={`${day} Mornings`}
            description={`This schedule includes ${numberWords[day] ?? day} mornings a week and you can, however, choose to add afternoons & extended care`}
            timeRange={DateUtils.formatTimeRange(start_time, end_time)}
            amount={calculateAmount()}
            isAmountPale={isChosen && isCostOld}
            rightChild={isChosen && rightChild}
          >
            <StartingDate
              selectedDays={selectedDays}
              hideUserChoice={day === 5}
              onStartingDayChange={firstDay => onStartingDayChange(firstDay, day)}
              onAddAfternoonExtendedCare={onAddAfternoonExtendedCare}
            />
          </LuExpandableItem>
        )
      })}
    </LuExpandable>
  )
}
