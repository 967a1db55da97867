import ban from 'lucide/dist/esm/icons/ban.mjs'
import { useMemo } from 'react'
import { View } from 'react-native'
import { type EventFilter, type EventRow, useAllEventsQuery } from '@/core/api/events'
import { readOnReturn } from '@/core/api/lists'
import { TimePeriods } from '@/core/enums/attendance'
import { EventState } from '@/core/enums/events'
import { ColorUtils } from '@/core/utils/ColorUtils'
import { DateUtils } from '@/core/utils/DateUtils'
import { dayjs } from '@/core/utils/dates'
import { Loader } from '@/ui/basics/Loader'
import { LuTouchableOpacity, layerless } from '@/ui/basics/LuTouchableOpacity'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { LuAccordion } from '@/ui/layout/LuAccordion'
import { themed } from '@/ui/theme/theme'
import { upcomingEvents } from './upcomingEvents'

/** Where in the calendar an event begins. */
export type EventPlace = { date?: string; startTime?: string }

type EventsListPanelProps = { scrollToSelectedEvent: (place: EventPlace) => void }

const useStyles = themed(theme => ({
  sections: { gap: theme.space(4) },
  entry: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2), minHeight: 36 },
  dot: { width: 16, height: 16, borderRadius: theme.radius.full },
  name: { flex: 1 },
}))

const listOf = (period: TimePeriods, start_date: string) => ({
  query: '',
  sort_by: { created_at: 'desc' },
  filter: {
    event_type_id: null,
    period,
    start_date,
    state: [EventState.APPROVED, EventState.RESCHEDULED],
  } satisfies EventFilter,
})

/** What is on today and later this month; each entry leads to its place in the calendar. */
export function EventsListPanel({ scrollToSelectedEvent }: EventsListPanelProps) {
  const styles = useStyles()
  const today = useToday()
  const tomorrow = DateUtils.serializeDate(dayjs(today).add(1, 'day'))
  const todays = useAllEventsQuery(listOf(TimePeriods.DAILY, today), readOnReturn)
  const months = useAllEventsQuery(listOf(TimePeriods.MONTHLY, tomorrow), readOnReturn)
  const upcoming = useMemo(
    () => months.currentData && upcomingEvents(months.currentData, today),
    [months.currentData, today],
  )
  return (
    <View style={styles.sections}>
      <Section title="LABEL_TODAYS_EVENTS" read={todays} events={todays.currentData} onPress={scrollToSelectedEvent} />
      <Section title="LABEL_UPCOMING_EVENTS" read={months} events={upcoming} onPress={scrollToSelectedEvent} />
    </View>
  )
}

type SectionProps = {
  title: string
  read: { isError: boolean; refetch: () => unknown }
  events?: EventRow[]
  onPress: (place: EventPlace) => void
}

function Section({ title, read, events, onPress }: SectionProps) {
  const isEmpty = events?.length === 0
  return (
    <LuAccordion
      title={title}
      initiallyOpen
      iconName={isEmpty ? ban : undefined}
      borderColor="black12"
      borderRadius={8}
      pxSummary={12}
      pySummary={8}
      fontSize={14}
    >
      {!isEmpty &&
        (events ? (
          <View role="list">
            {events.map(event => (
              <Entry key={event.ref_id} event={event} onPress={onPress} />
            ))}
          </View>
        ) : read.isError ? (
          <RetryButton onPress={read.refetch} />
        ) : (
          <Loader />
        ))}
    </LuAccordion>
  )
}

function Entry({ event, onPress }: { event: EventRow; onPress: SectionProps['onPress'] }) {
  const styles = useStyles()
  const { name, event_type, start_date, end_date = start_date, start_time } = event
  return (
    <View role="listitem" style={layerless}>
      <LuTouchableOpacity onPress={() => onPress({ date: start_date, startTime: start_time })} style={styles.entry}>
        <View style={[styles.dot, { backgroundColor: ColorUtils.seedColor(event_type?.name) }]} />
        <UIText size={12} weight="semiBold" color="black60" style={styles.name}>
          {name}
        </UIText>
        <UIText size={12} weight="bold" color="black60">
          {start_date && end_date ? DateUtils.formatDateRange(start_date, end_date) : '-'}
        </UIText>
      </LuTouchableOpacity>
    </View>
  )
}
