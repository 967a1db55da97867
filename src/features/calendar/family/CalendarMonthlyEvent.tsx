import { type ReactElement, useMemo, useRef } from 'react'
import { type RefreshControlProps, ScrollView, type ScrollViewInstance, View } from 'react-native'
import type { EventRow } from '@/core/api/events'
import { EventState } from '@/core/enums/events'
import { ColorUtils } from '@/core/utils/ColorUtils'
import { DateUtils } from '@/core/utils/DateUtils'
import { type Dayjs, dayjs } from '@/core/utils/dates'
import { EventStateBadge } from '@/features/calendar/parts/EventStateBadge'
import { AppLink } from '@/shell/router/AppLink'
import { EmptyState } from '@/ui/basics/EmptyState'
import { Loader } from '@/ui/basics/Loader'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { LuSwipeable } from '@/ui/layout/LuSwipeable'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { themed } from '@/ui/theme/theme'
import { eventDetailsAt } from './addresses'
import { MonthImageBanner } from './MonthImageBanner'
import { monthlyItems } from './monthlyItems'

type CalendarMonthlyEventProps = {
  date: string
  /** Missing while they are on their way. */
  events?: readonly EventRow[]
  showsState: (event: EventRow) => boolean
  /** What an empty month says. */
  nothing: string
  onDateChange: (date: Dayjs) => void
  refreshControl: ReactElement<RefreshControlProps>
}

const useStyles = themed(theme => ({
  area: { flex: 1, backgroundColor: theme.color('white') },
  // The last card stays clear of the button that floats over the end.
  content: { flexGrow: 1, paddingBottom: theme.space(20) },
  row: {
    flexDirection: 'row',
    gap: theme.space(2),
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(2),
  },
  head: { borderBottomWidth: 1, borderColor: theme.color('gray.300') },
  // Wide enough for its caption, however narrow the phone.
  day: { width: '10%', minWidth: 40, alignItems: 'center' },
  events: { flex: 1, gap: theme.space(2) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(3),
    minHeight: 52,
    paddingHorizontal: theme.space(3),
    paddingVertical: theme.space(2),
    borderLeftWidth: 4,
    borderRadius: theme.radius.sm,
  },
  texts: { flex: 1 },
  canceled: { textDecorationLine: 'line-through' },
}))

/** What begins on the days of a month. */
export function CalendarMonthlyEvent(month: CalendarMonthlyEventProps) {
  const { date, events, showsState, nothing, onDateChange, refreshControl } = month
  const styles = useStyles()
  const today = useToday()
  const area = useRef<ScrollViewInstance>(null)
  /** The month that was opened at today’s date: those who have scrolled stay where they are. */
  const opened = useRef('')
  const days = useMemo(() => events && monthlyItems(events, date), [events, date])
  const shown = dayjs(date)
  const key = shown.format('YYYY-MM')
  const next = today.startsWith(key) ? days?.find(({ day }) => day >= today)?.day : undefined
  return (
    <LuSwipeable
      onSwipeLeft={() => onDateChange(shown.add(1, 'month'))}
      onSwipeRight={() => onDateChange(shown.subtract(1, 'month'))}
    >
      <ScrollView
        ref={area}
        // Another month begins at its top.
        key={key}
        tabIndex={days?.length ? undefined : 0}
        style={styles.area}
        contentContainerStyle={styles.content}
        refreshControl={refreshControl}
        nestedScrollEnabled
      >
        <MonthImageBanner month={shown.format('MMM')} />
        <View style={[styles.row, styles.head]}>
          <UIText text="LABEL_DATE" size={12} weight="semiBold" color="black60" style={styles.day} align="center" />
          <UIText text="LABEL_EVENTS" size={12} weight="semiBold" color="black60" />
        </View>
        {!days && <Loader />}
        {days?.length === 0 && <EmptyState msg={nothing} />}
        {days?.map(({ day, events }) => (
          <View
            key={day}
            role="group"
            aria-label={dayjs(day).format('dddd D MMMM')}
            onLayout={({ nativeEvent }) => {
              if (day !== next || opened.current === key) return
              opened.current = key
              area.current?.scrollTo({ y: nativeEvent.layout.y, animated: false })
            }}
            style={styles.row}
          >
            <View aria-hidden style={styles.day}>
              <UIText size={12} color="black60">
                {dayjs(day).format('ddd')}
              </UIText>
              <UIText size={18} weight="semiBold">
                {dayjs(day).date()}
              </UIText>
            </View>
            <View style={styles.events}>
              {events.map(event => (
                <CalendarEventCard key={event._id} event={event} showsState={showsState(event)} />
              ))}
            </View>
          </View>
        ))}
      </ScrollView>
    </LuSwipeable>
  )
}

function CalendarEventCard({ event, showsState }: { event: EventRow; showsState: boolean }) {
  const styles = useStyles()
  const { ref_id, name, state, event_type, requester_profile } = event
  const { start_date = '', end_date = start_date, start_time, end_time } = event
  const child = requester_profile?.child_profile
  const colors = {
    backgroundColor: ColorUtils.seedColor(event_type?.name),
    borderLeftColor: ColorUtils.seedColor(event_type?.name, true),
  }
  return (
    <AppLink href={eventDetailsAt(ref_id)} style={[styles.card, colors]}>
      <View style={styles.texts}>
        <UIText weight="semiBold" style={state === EventState.CANCELED && styles.canceled}>
          {name}
        </UIText>
        <UIText size={12} color="black60">
          {/* It stands under its first day alone. */}
          {end_date > start_date && `${DateUtils.formatDateRange(start_date, end_date)}, `}
          {DateUtils.formatTimeRange(start_time, end_time)}
        </UIText>
      </View>
      {showsState && <EventStateBadge state={state} />}
      <LuAvatar aria-hidden size="xs" source={child?.avatar?.url} name={child?.name || name} />
    </AppLink>
  )
}
