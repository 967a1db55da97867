import { View } from 'react-native'
import { TimePeriods } from '@/core/enums/attendance'
import { type DateInput, DateUtils } from '@/core/utils/DateUtils'
import { type Dayjs, dayjs } from '@/core/utils/dates'
import { ArrowButton } from '@/ui/basics/ArrowButton'
import { disabledInPlace } from '@/ui/basics/disabledInPlace'
import { useToday } from '@/ui/basics/useToday'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { LuDateSelectorModal } from './LuDateSelectorModal'
import { MonthSelect } from './MonthSelect'
import { listDays, toDay } from './monthGrid'
import { YearSelect } from './YearSelect'

type UIDateBarProps = {
  mode: TimePeriods
  date: DateInput
  /** Leads no further than to `maxDate`, or to today. */
  noFuture?: boolean
  maxDate?: DateInput
  onDateChange: (date: Dayjs) => void
}

const units = { daily: 'day', weekly: 'week', monthly: 'month', yearly: 'year' } as const

const useStyles = themed(theme => ({
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: theme.space(3) },
  group: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', flexShrink: 1, width: 239 },
  menus: { flexDirection: 'row', gap: theme.space(2) },
}))

/** Moves a list or a dashboard through time, by days, weeks, months or years. */
export function UIDateBar({ mode, date: shown, noFuture, maxDate, onDateChange }: UIDateBarProps) {
  const styles = useStyles()
  const isSmall = useSmMediaQuery()
  const today = useToday()
  const date = dayjs(shown)
  const unit = units[mode]
  const lastDay = noFuture ? toDay(maxDate ?? today) : undefined
  const isNow = date.isSame(today, unit)
  const arrow = { color: 'black60', disabledColor: 'black12' } as const

  return (
    <View style={[styles.bar, !isSmall && { width: '100%', flexShrink: 1 }]}>
      <LuChipItem
        role="button"
        selected={isNow}
        {...disabledInPlace(isNow)}
        onSelectionChange={() => isNow || onDateChange(dayjs())}
      >
        LABEL_TODAY
      </LuChipItem>
      <View style={styles.group}>
        <ArrowButton
          {...arrow}
          to="left"
          aria-label={`Previous ${unit}`}
          testID="angleLeft"
          onPress={() => onDateChange(date.subtract(1, unit))}
        />
        {mode === TimePeriods.DAILY || mode === TimePeriods.WEEKLY ? (
          <LuDateSelectorModal
            dateLabel={
              mode === TimePeriods.DAILY
                ? DateUtils.formatLongDate(date, 'D MMMM YYYY')
                : DateUtils.formatDateRange(date.startOf('week'), date.endOf('week'))
            }
            selectedDates={listDays(date.startOf(unit), date.endOf(unit))}
            onSelectDate={onDateChange}
            allowPast
            maxDate={lastDay}
          />
        ) : (
          <View style={styles.menus}>
            {mode === TimePeriods.MONTHLY && (
              <MonthSelect value={date.month()} onChange={month => onDateChange(date.month(month))} />
            )}
            <YearSelect
              value={date.year()}
              onChange={year => onDateChange(date.year(year))}
              maxYear={noFuture ? dayjs(today).year() : undefined}
            />
          </View>
        )}
        <ArrowButton
          {...arrow}
          to="right"
          aria-label={`Next ${unit}`}
          testID="angleRight"
          isDisabled={lastDay !== undefined && toDay(date.add(1, 'day')) > lastDay}
          onPress={() => onDateChange(date.add(1, unit))}
        />
      </View>
    </View>
  )
}
