import { useLocalSearchParams } from 'expo-router'
import { useCallback, useEffect, useMemo, useState } from 'react'
import { RefreshControl, View } from 'react-native'
import { type EventFilter, type EventRow, useAllEventsQuery } from '@/core/api/events'
import { readOnReturn } from '@/core/api/lists'
import { TimePeriods } from '@/core/enums/attendance'
import { EventState } from '@/core/enums/events'
import { UserRole } from '@/core/enums/users'
import { DateUtils } from '@/core/utils/DateUtils'
import { type Dayjs, dayjs } from '@/core/utils/dates'
import { eventItems } from '@/features/calendar/parts/eventItems'
import { LeftOut } from '@/features/calendar/parts/LeftOut'
import { seesRequest } from '@/features/calendar/parts/requests'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { useListQuery } from '@/shell/pages/useListQuery'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useSetParams } from '@/shell/router/useSetParams'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { EmptyState } from '@/ui/basics/EmptyState'
import { UICalendar } from '@/ui/calendar/UICalendar'
import { themed } from '@/ui/theme/theme'
import { eventDetailsAt } from './addresses'
import { CalendarMonthlyEvent } from './CalendarMonthlyEvent'
import { ParentCalendarHeader } from './ParentCalendarHeader'
import { ParticipateActivityFab } from './ParticipateActivityFab'

const useStyles = themed(theme => ({
  // In a low window enough of the bar above stays in sight to scroll the page by.
  body: { flexGrow: 1, flexBasis: 0, minHeight: 200, backgroundColor: theme.color('white') },
  // The hours stay in sight and in reach: another day is a swipe away.
  nothing: { position: 'absolute', inset: 0, justifyContent: 'center', alignItems: 'center', pointerEvents: 'none' },
  notice: { borderRadius: theme.radius.md, paddingHorizontal: theme.space(6) },
}))

const startOn = (today: string): EventFilter => ({
  event_type_id: null,
  period: TimePeriods.DAILY,
  start_date: today,
  state: [],
})

/** The school's events and the family's own requests, by day or by month. */
export function ParentCalendar() {
  const styles = useStyles()
  const router = useExtendedRouter()
  const { currentUser, userMatchesRole } = useUserAuthority()
  const isParent = userMatchesRole(UserRole.PARENT)
  const { filters, changeFilters, searchField } = useListQuery({ filters: startOn })
  const { start_date: date, period } = filters
  const { timeInView, setTimeInView } = useWish(date => changeFilters({ start_date: date, period: TimePeriods.DAILY }))
  const read = useAllEventsQuery(
    { query: searchField.query, sort_by: { created_at: 'asc' }, filter: filters },
    readOnReturn,
  )
  const { currentData: events, isFetching, isError, refetch } = read
  /** Of others' events it is enough to know that one doesn’t take place. */
  const showsState = useCallback(
    (event: EventRow) => event.state === EventState.CANCELED || (!!currentUser && seesRequest(event, currentUser)),
    [currentUser],
  )
  const found = useMemo(() => events?.map(event => eventItems(event, showsState(event))), [events, showsState])
  const items = useMemo(() => found?.flat(), [found])
  const isMonth = period === TimePeriods.MONTHLY
  const isNarrowed = Boolean(searchField.query || filters.event_type_id?.length)
  const nothing = isNarrowed ? `Nothing found ${isMonth ? 'in this month' : 'on this day'}` : 'There are no events'

  function showDate(date: Dayjs) {
    setTimeInView(undefined)
    changeFilters({ start_date: DateUtils.serializeDate(date) })
  }

  const view = {
    date,
    onDateChange: showDate,
    refreshControl: <RefreshControl refreshing={isFetching && !!events} onRefresh={() => void refetch()} />,
  }
  return (
    <>
      <ParentCalendarHeader
        {...searchField}
        filters={filters}
        onFiltersChange={changeFilters}
        onDateChange={showDate}
      />
      <View style={styles.body}>
        {isError && !events ? (
          <ErrorPanel retry={refetch} />
        ) : (
          <>
            <LeftOut found={found ?? []} />
            {isMonth ? (
              <CalendarMonthlyEvent {...view} events={events} showsState={showsState} nothing={nothing} />
            ) : (
              <UICalendar
                {...view}
                items={items}
                timeInView={timeInView}
                onPressItem={({ id }) => router.push(eventDetailsAt(id))}
              />
            )}
            {!isMonth && events?.length === 0 && (
              <View style={styles.nothing}>
                <EmptyState noFlex msg={nothing} style={styles.notice} />
              </View>
            )}
            {isParent && <ParticipateActivityFab />}
          </>
        )}
      </View>
    </>
  )
}

type Wish = { eventDate?: string; eventStartTime?: string }

/** An address may name a day and a time to open at, such as that of a request that has just been sent. */
function useWish(showDay: (date: string) => void) {
  const { eventDate, eventStartTime } = useLocalSearchParams<Wish>()
  const setParams = useSetParams<Wish>()
  const [timeInView, setTimeInView] = useState<{ time: string }>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another address leads elsewhere
  useEffect(() => {
    if (!eventDate || eventStartTime === undefined || !dayjs(eventDate).isValid()) return
    if (eventStartTime) setTimeInView({ time: eventStartTime })
    showDay(DateUtils.serializeDate(eventDate))
    // The same address works again after its reader has moved on.
    setParams({ eventDate: undefined, eventStartTime: undefined })
  }, [eventDate, eventStartTime])

  return { timeInView, setTimeInView }
}
