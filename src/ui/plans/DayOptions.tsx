import clock from 'lucide/dist/esm/icons/clock-3.mjs'
import { useState } from 'react'
import type { ChosenOption } from '@/core/api/carePlans'
import { DateUtils } from '@/core/utils/DateUtils'
import { money } from '@/core/utils/money'
import { LuExpandable } from '@/ui/choices/LuExpandable'
import { LuExpandableItem } from '@/ui/choices/LuExpandableItem'
import { LuValidationField } from '@/ui/fields/LuValidationField'
import { ShortNote } from '@/ui/notes/ShortNote'
import { CareForm } from './CareForm'
import { DayChips } from './DayChips'
import { chooseDays, daysError, isOptionOf, offeredDays, type PlanOption } from './planOptions'

type DayOptionsProps = {
  /** What the options are for. */
  label: string
  note: { emoji: string; description: string }
  options: PlanOption[]
  /** The days on which the child is there anyway. */
  baseDays: string[]
  /** What is chosen. */
  part?: ChosenOption
  titleOf: (option: PlanOption, offered: string[]) => string
  /** Whether the card of an option chooses all its days as it opens. */
  takesAllDays: (option: PlanOption, offered: string[]) => boolean
  /** Whether the chosen days can't be given back one by one. */
  areDaysFixed?: (option: PlanOption, chosen: string[]) => boolean
  /** Told of every change at once. */
  onChange: (part: ChosenOption) => void
  onBack: () => void
}

/** Options that are chosen for single days, one option at a time: its card is open, and closing it gives it back. */
export function DayOptions({
  label,
  note,
  options,
  baseDays,
  part,
  titleOf,
  takesAllDays,
  areDaysFixed,
  onChange,
  onBack,
}: DayOptionsProps) {
  const [open, setOpen] = useState(() => options.findIndex(option => isOptionOf(option, part)))
  const [isTried, setTried] = useState(false)
  const openOption = options[open]
  const chosenOf = (option: PlanOption) =>
    (part?.selected_days ?? []).filter(day => offeredDays(option, baseDays).includes(day))
  const error = openOption && daysError(openOption, chosenOf(openOption))

  function openCard(position = -1) {
    setOpen(position)
    setTried(false)
    const option = options[position]
    if (!option) return onChange({ option_id: '', selected_days: [] })
    const offered = offeredDays(option, baseDays)
    onChange(chooseDays(option, takesAllDays(option, offered) ? offered : []))
  }

  return (
    <CareForm
      label={label}
      onClose={onBack}
      // All is known already: telling it once more would take away what depends on these days.
      onSave={() => (error ? setTried(true) : onBack())}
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
                  onChange={days => onChange(chooseDays(option, days))}
                />
              </LuValidationField>
            </LuExpandableItem>
          )
        })}
      </LuExpandable>
    </CareForm>
  )
}
