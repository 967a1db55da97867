import clock from 'lucide/dist/esm/icons/clock-3.mjs'
import { useState } from 'react'
import type { PreferredPlans } from '@/core/api/carePlans'
import { DateUtils } from '@/core/utils/DateUtils'
import { money } from '@/core/utils/money'
import { LuExpandable } from '@/ui/choices/LuExpandable'
import { LuExpandableItem } from '@/ui/choices/LuExpandableItem'
import { useEntriesOnOverlay } from '@/ui/entries/entries'
import { ShortNote } from '@/ui/notes/ShortNote'
import { CareForm } from './CareForm'
import { DayChips } from './DayChips'
import type { PlanOption } from './planOptions'

type SchedulerSpecialDaysExpandableProps = {
  label: string
  note: { emoji: string; description: string }
  /** One for each weekday, of which it has the name. */
  options: PlanOption[]
  chosen?: string[]
  onSave: (care: NonNullable<PreferredPlans['special_days']>) => void
  onBack: () => void
}

/** Care on days that usually have none. What is chosen counts once it is saved. */
export function SchedulerSpecialDaysExpandable({
  label,
  note,
  options,
  chosen = [],
  onSave,
  onBack,
}: SchedulerSpecialDaysExpandableProps) {
  const [ids, setIds] = useState(() => chosen.filter(id => options.some(({ _id }) => _id === id)))
  useEntriesOnOverlay(() => `${[...ids].sort()}` !== `${[...chosen].sort()}`)
  const nameOf = ({ name = '' }: PlanOption) => name
  const chosenOptions = options.filter(({ _id }) => ids.includes(_id))
  const { cost = 0, start_time, end_time } = options[0]!
  return (
    <CareForm
      label={label}
      onClose={onBack}
      onSave={() => {
        onSave({ option_ids: ids })
        onBack()
      }}
    >
      <ShortNote {...note} />
      <LuExpandable
        aria-label={label}
        allowToggle
        index={ids.length > 0 ? 0 : undefined}
        onChange={open => open === undefined && setIds([])}
      >
        <LuExpandableItem
          compact
          leftIcon={clock}
          title="Extended Care"
          timeRange={DateUtils.formatTimeRange(start_time, end_time)}
          amount={money(cost * Math.max(1, ids.length))}
        >
          <DayChips
            label="Special Days"
            days={options.map(nameOf)}
            chosen={chosenOptions.map(nameOf)}
            onChange={days => setIds(options.filter(option => days.includes(nameOf(option))).map(({ _id }) => _id))}
          />
        </LuExpandableItem>
      </LuExpandable>
    </CareForm>
  )
}
