import { View } from 'react-native'
import { DateUtils } from '@/core/utils/DateUtils'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { LuSelectCalendar, type LuSelectCalendarProps } from '@/ui/dates/LuSelectCalendar'
import { themed } from '@/ui/theme/theme'
import { daysOf, freeDays } from './freeSlots'
import type { MonthSlots } from './useMonthSlots'

type SlotCalendarProps = Pick<LuSelectCalendarProps, 'selectedDates' | 'onSelectDate' | 'beforeTurning' | 'width'> & {
  month: MonthSlots
  /** Offers every day to come, for those who publish hours. */
  hasAllDays?: boolean
}

const useStyles = themed(theme => ({
  // As high as the calendar whose place it takes.
  failed: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.space(3),
    minHeight: 340,
    maxWidth: '100%',
  },
  none: { padding: theme.space(2) },
}))

/** The days on which families can come, month by month. What can't be read isn't a month without free days. */
export function SlotCalendar({ month, hasAllDays = false, width = 324, ...calendar }: SlotCalendarProps) {
  const styles = useStyles()
  const today = useToday()
  const days = freeDays(month.slots)
  if (month.isError) {
    return (
      <View style={[styles.failed, { width }]}>
        <UIText>The free hours can’t be read right now.</UIText>
        <View>
          <RetryButton onPress={month.refetch} />
        </View>
      </View>
    )
  }
  return (
    <View aria-busy={!month.slots}>
      <LuSelectCalendar
        {...calendar}
        width={width}
        opensOn={month.month}
        minDate={today}
        enabledDates={hasAllDays ? undefined : days}
        marks={hasAllDays ? { days: daysOf(month.slots), label: 'with hours for visits' } : undefined}
        onChangeMonth={shown => month.showMonth(DateUtils.serializeDate(shown))}
      />
      {hasAllDays ? (
        <UIText size={12} color="black60" align="center" aria-hidden>
          Days with a dot have hours for visits already.
        </UIText>
      ) : (
        <View aria-live="polite" style={styles.none}>
          {month.slots && days.length === 0 && <UIText text="HINT_NO_SLOTS_AVAILABLE" align="center" color="black60" />}
        </View>
      )}
    </View>
  )
}
