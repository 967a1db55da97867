import calendarYear from 'lucide/dist/esm/icons/calendar.mjs'
import calendarDay from 'lucide/dist/esm/icons/calendar-1.mjs'
import calendarMonth from 'lucide/dist/esm/icons/calendar-days.mjs'
import calendarWeek from 'lucide/dist/esm/icons/calendar-range.mjs'
import chevronDown from 'lucide/dist/esm/icons/chevron-down.mjs'
import chevronUp from 'lucide/dist/esm/icons/chevron-up.mjs'
import { TimePeriods } from '@/core/enums/attendance'
import { LuButton } from '@/ui/basics/LuButton'
import { LuMenu } from '@/ui/menus/LuMenu'

const items = {
  daily: { name: 'LABEL_DAILY', icon: calendarDay },
  weekly: { name: 'LABEL_WEEKLY', icon: calendarWeek },
  monthly: { name: 'LABEL_MONTHLY', icon: calendarMonth },
  yearly: { name: 'LABEL_YEARLY', icon: calendarYear },
} satisfies Record<TimePeriods, object>

type TimePeriodMenuProps = {
  periods?: TimePeriods[]
  value: TimePeriods
  onChange: (period: TimePeriods) => void
  /** Shows the choice as the menu writes it, with a capital. */
  hasCapital?: boolean
}

/** Whether a list of the staff shows a day, a week or more. */
export function TimePeriodMenu({
  periods = Object.values(TimePeriods),
  value,
  onChange,
  hasCapital,
}: TimePeriodMenuProps) {
  return (
    <LuMenu
      width={160}
      items={periods.map(period => ({
        ...items[period],
        isChosen: period === value,
        onPress: () => onChange(period),
      }))}
      trigger={trigger => (
        <LuButton
          {...trigger}
          variant="outline"
          width={124}
          endIconName={trigger['aria-expanded'] ? chevronUp : chevronDown}
        >
          {hasCapital ? items[value].name : value}
        </LuButton>
      )}
    />
  )
}
