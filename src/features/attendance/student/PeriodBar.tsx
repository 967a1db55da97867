/*
 * Lays out a choice of view, a date bar and the chips for daily, weekly or monthly in one row that
 * wraps. It keeps no state: period and date come from the caller, and a pick only calls back, so
 * the bar shows it once the caller passes the new value.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { TimePeriods } from '@/core/enums/attendance'
import { DateUtils } from '@/core/utils/DateUtils'
import { ChipChoice } from '@/ui/choices/ChipChoice'
import { UIDateBar } from '@/ui/dates/UIDateBar'
import { themed } from '@/ui/theme/theme'

type PeriodBarProps = {
  period: TimePeriods
  /** "YYYY-MM-DD", as it is told. */
  date: string
  noFuture?: boolean
  onPeriodChange: (period: TimePeriods) => void
  /**
   * Gets the day already serialized, not as the date bar hands it over, so the caller can put it
   * straight into its filters.
   */
  onDateChange: (date: string) => void
  /** What chooses the view, before the time. */
  children: ReactNode
}

const periods = [
  { value: TimePeriods.DAILY, label: 'LABEL_DAILY' },
  { value: TimePeriods.WEEKLY, label: 'LABEL_WEEKLY' },
  { value: TimePeriods.MONTHLY, label: 'LABEL_MONTHLY' },
]

const useStyles = themed(theme => ({
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.space(4), padding: theme.space(4) },
  views: { flexGrow: 1 },
}))

/** Takes a list of one child through days, weeks and months. */
export function PeriodBar({ period, date, noFuture, onPeriodChange, onDateChange, children }: PeriodBarProps) {
  const styles = useStyles()
  return (
    <View style={styles.bar}>
      <View style={styles.views}>{children}</View>
      <View>
        <UIDateBar
          mode={period}
          date={date}
          noFuture={noFuture}
          onDateChange={day => onDateChange(DateUtils.serializeDate(day))}
        />
      </View>
      <ChipChoice items={periods} value={period} onChange={onPeriodChange} />
    </View>
  )
}
