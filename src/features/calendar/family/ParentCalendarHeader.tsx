import { View } from 'react-native'
import type { EventFilter } from '@/core/api/events'
import { TimePeriods } from '@/core/enums/attendance'
import type { Dayjs } from '@/core/utils/dates'
import { EventsFilterButton } from '@/features/calendar/parts/EventsFilterButton'
import { UIButtonGroup } from '@/ui/basics/UIButtonGroup'
import { UIDateBar } from '@/ui/dates/UIDateBar'
import { LuSearchInput } from '@/ui/fields/LuSearchInput'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'

type ParentCalendarHeaderProps = {
  query: string
  onQueryChange: (query: string) => void
  filters: EventFilter
  onFiltersChange: (change: Partial<EventFilter>) => void
  onDateChange: (date: Dayjs) => void
}

const periods = [
  { title: 'LABEL_DAILY', testID: 'dailyBtn', period: TimePeriods.DAILY },
  { title: 'LABEL_MONTHLY', testID: 'monthlyBtn', period: TimePeriods.MONTHLY },
]

const useStyles = themed(theme => ({
  bar: { gap: theme.space(2), paddingHorizontal: theme.space(4), paddingVertical: theme.space(3) },
  wideBar: { flexDirection: 'row', alignItems: 'center', gap: theme.space(4) },
  search: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2) },
  text: { flex: 1 },
}))

/** What the calendar shows: which events, and of what time. */
export function ParentCalendarHeader(header: ParentCalendarHeaderProps) {
  const { query, onQueryChange, filters, onFiltersChange, onDateChange } = header
  const styles = useStyles()
  const isLarge = useLgMediaQuery()
  const { event_type_id, period, start_date } = filters
  return (
    <View style={[styles.bar, isLarge && styles.wideBar]}>
      <View style={[styles.search, isLarge && styles.text]}>
        <LuSearchInput placeholder="LABEL_SEARCH_EVENT" value={query} onChange={onQueryChange} style={styles.text} />
        <EventsFilterButton
          isOn={Boolean(event_type_id?.length)}
          ticked={event_type_id}
          onApplyFilters={({ event_type_id }) => onFiltersChange({ event_type_id })}
        />
      </View>
      <View style={isLarge && { width: 240 }}>
        <UIButtonGroup
          items={periods.map(({ period: own, ...button }) => ({
            ...button,
            variant: own === period ? 'solid' : 'outline',
            'aria-pressed': own === period,
            onPress: () => onFiltersChange({ period: own }),
          }))}
        />
      </View>
      <View>
        <UIDateBar mode={period} date={start_date} onDateChange={onDateChange} />
      </View>
    </View>
  )
}
