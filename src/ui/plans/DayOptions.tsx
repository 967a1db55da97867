import clock from 'lucide/dist/esm/icons/clock-3.mjs'
import { useEffect, useState } from 'react'
import type { ChosenOption, PlanAdditions, PreferredPlans } from '@/core/api/carePlans'
import { DateUtils } from '@/core/utils/DateUtils'
import { isSameChoice } from '@/core/utils/isSameChoice'
import { money } from '@/core/utils/money'
import { LuExpandable } from '@/ui/choices/LuExpandable'
import { LuExpandableItem } from '@/ui/choices/LuExpandableItem'
import { LuValidationField } from '@/ui/fields/LuValidationField'
import { ShortNote } from '@/ui/notes/ShortNote'
import { CareForm } from './CareForm'
import { DayChips } from './DayChips'
import { PlanNotes } from './PlanNotes'
import {
  type AddedPart,
  additionsTo,
  choiceOf,
  chooseDays,
  daysError,
  isOptionOf,
  missingDays,
  offeredDays,
  type PlanOption,
  withChoice,
} from './planOptions'

/** What the steps of a plan that is being chosen know of it. */
export type PlanStepProps = {
  studentPlans: PreferredPlans
  /** Told what it would be with a choice that still lacks days, and nothing once that has gone. */
  onTryPlans: (plans?: PreferredPlans) => void
  /** Told what held before a card was opened that now lacks days, or is chosen differently. */
  onRestorePlans: (additions: PlanAdditions) => void
  onBack: () => void
}

type DayOptionsProps = PlanStepProps & {
  /** What the options are for. */
  part: AddedPart
  label: string
  note: { emoji: string; description: string }
  options: PlanOption[]
  /** The days on which the child is there anyway. */
  baseDays: string[]
  titleOf: (option: PlanOption, offered: string[]) => string
  /** Whether the card of an option chooses all its days as it opens. */
  takesAllDays: (option: PlanOption, offered: string[]) => boolean
  /** Whether the chosen days can't be given back one by one. */
  areDaysFixed?: (option: PlanOption, chosen: string[]) => boolean
  /** Told at once of every choice that can be booked. */
  onChange: (choice: ChosenOption) => void
}

/**
 * Options that are chosen for single days, one option at a time: its card is open, and closing it gives it back. Whoever
 * leaves a card that lacks days has what held before it was opened.
 */
export function DayOptions({
  studentPlans,
  onTryPlans,
  onRestorePlans,
  onBack,
  part,
  label,
  note,
  options,
  baseDays,
  titleOf,
  takesAllDays,
  areDaysFixed,
  onChange,
}: DayOptionsProps) {
  const kept = choiceOf(studentPlans, part)
  const [open, setOpen] = useState(() => options.findIndex(option => isOptionOf(option, kept)))
  /** The plan as it was when the open card was opened. */
  const [before, setBefore] = useState(studentPlans)
  /** The days of the open card, as long as it lacks some. */
  const [trial, setTrial] = useState<string[]>()
  const [isTried, setTried] = useState(false)
  const openOption = options[open]
  const chosenOf = (option: PlanOption) => {
    const offered = offeredDays(option, baseDays)
    return (trial ?? kept?.selected_days ?? []).filter(day => offered.includes(day))
  }
  const error = openOption && daysError(openOption, chosenOf(openOption))
  useEffect(() => () => onTryPlans(), [onTryPlans])

  function choose(choice: ChosenOption, plan: PreferredPlans, isWhole: boolean) {
    setTrial(isWhole ? undefined : choice.selected_days)
    onTryPlans(isWhole ? undefined : withChoice(plan, part, choice))
    // The same choice again brings back whatever hung on it.
    onRestorePlans(plan)
    if (isWhole && !isSameChoice(choice, choiceOf(plan, part))) onChange(choice)
  }

  const chooseOn = (option: PlanOption, days: string[], plan = before) =>
    choose(chooseDays(option, days), plan, !daysError(option, days))

  function openCard(position = -1) {
    setOpen(position)
    setBefore(studentPlans)
    setTried(false)
    const option = options[position]
    if (!option) return choose({ option_id: '', selected_days: [] }, studentPlans, true)
    const offered = offeredDays(option, baseDays)
    chooseOn(option, takesAllDays(option, offered) ? offered : [], studentPlans)
  }

  const left = additionsTo(studentPlans)
  const isCareGone = additionsTo(before).some(other => other !== part && !left.includes(other))

  return (
    <CareForm
      label={label}
      onClose={onBack}
      // All is known already: telling it once more would take away what depends on these days.
      onSave={() => (error ? setTried(true) : onBack())}
      notes={
        <PlanNotes>
          {isCareGone && (
            <ShortNote
              emoji="☝️"
              description="The extended care that you had added went with the other afternoons. Please add it again."
            />
          )}
          {openOption && trial && <ShortNote emoji="☝️" description={missingDays(openOption, trial)} />}
        </PlanNotes>
      }
    >
      <ShortNote {...note} />
      <LuExpandable aria-label={label} allowToggle index={open < 0 ? undefined : open} onChange={openCard}>
        {options.map(option => {
          const offered = offeredDays(option, baseDays)
          const chosen = chosenOf(option)
          const title = titleOf(option, offered)
          return (
            <LuExpandableItem
              key={option._id}
              compact
              leftIcon={clock}
              title={title}
              timeRange={DateUtils.formatTimeRange(option.start_time, option.end_time)}
              amount={money(option.cost)}
            >
              <LuValidationField fieldMeta={{ error, touched: isTried }}>
                <DayChips
                  label={`Days of ${title}`}
                  days={offered}
                  chosen={chosen}
                  isLocked={day =>
                    !!areDaysFixed?.(option, chosen) || (!chosen.includes(day) && chosen.length >= option.day)
                  }
                  onChange={days => chooseOn(option, days)}
                />
              </LuValidationField>
            </LuExpandableItem>
          )
        })}
      </LuExpandable>
    </CareForm>
  )
}
