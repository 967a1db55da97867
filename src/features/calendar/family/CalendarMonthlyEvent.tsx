import { type ReactElement, useMemo } from 'react'
import { type RefreshControlProps, ScrollView, View } from 'react-native'
import type { EventRow } from '@/core/api/events'
import { EventState } from '@/core/enums/events'
import { translate } from '@/core/texts/translate'
import { ColorUtils } from '@/core/utils/ColorUtils'
import { DateUtils } from '@/core/utils/DateUtils'
import { type Dayjs, dayjs } from '@/core/utils/dates'
import { AppLink } from '@/shell/router/AppLink'
import { EmptyState } from '@/ui/basics/EmptyState'
import { Loader } from '@/ui/basics/Loader'
import { UIText } from '@/ui/basics/UIText'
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
export function CalendarMonthlyEvent({ date, events, onDateChange, refreshControl }: CalendarMonthlyEventProps) {
  const styles = useStyles()
  const days = useMemo(() => events && monthlyItems(events, date), [events, date])
  const shown = dayjs(date)
  return (
    <LuSwipeable
      onSwipeLeft={() => onDateChange(shown.add(1, 'month'))}
      onSwipeRight={() => onDateChange(shown.subtract(1, 'month'))}
    >
      <ScrollView
        // Another month begins at its top.
        key={shown.format('YYYY-MM')}
        tabIndex={days?.length ? undefined : 0}
        style={styles.area}
        contentContainerStyle={styles.content}
        refreshControl={refreshControl}
      >
        <MonthImageBanner month={shown.format('MMM')} />
        <View style={[styles.row, styles.head]}>
          <UIText text="LABEL_DATE" size={12} weight="semiBold" color="black60" style={styles.day} align="center" />
          <UIText text="LABEL_EVENTS" size={12} weight="semiBold" color="black60" />
        </View>
        {!days && <Loader />}
        {days?.length === 0 && <EmptyState msg="There are no events" />}
        {days?.map(({ day, events }) => (
          <View key={day} role="group" aria-label={dayjs(day).format('dddd D MMMM')} style={styles.row}>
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
                <CalendarEventCard key={event._id} event={event} />
              ))}
            </View>
          </View>
        ))}
      </ScrollView>
    </LuSwipeable>
  )
}

function CalendarEventCard({ event }: { event: EventRow }) {
  const styles = useStyles()
  const { ref_id, name, state, start_time, end_time, event_type, requester_profile } = event
  const isCanceled = state === EventState.CANCELED
  const child = requester_profile?.child_profile
  const colors = {
    backgroundColor: ColorUtils.seedColor(event_type?.name),
    borderLeftColor: ColorUtils.seedColor(event_type?.name, true),
  }
  return (
    <AppLink href={eventDetailsAt(ref_id)} style={[styles.card, colors]}>
      <View style={styles.texts}>
        <UIText weight="semiBold" style={isCanceled && styles.canceled}>
          {name}
        </UIText>
        <UIText size={12} color="black60">
          {[DateUtils.formatTimeRange(start_time, end_time), isCanceled && translate('LABEL_CANCELED')]
            .filter(Boolean)
            .join(' · ')}
        </UIText>
      </View>
      <LuAvatar aria-hidden size="xs" source={child?.avatar?.url} name={child?.name || name} />
    </AppLink>
  )
}
