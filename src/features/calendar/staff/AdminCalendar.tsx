import { skipToken } from '@reduxjs/toolkit/query'
import { useLocalSearchParams, useRouter } from 'expo-router'
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import tags from 'lucide/dist/esm/icons/tags.mjs'
import { use, useEffect, useEffectEvent, useRef, useState } from 'react'
import { Platform, ScrollView, View } from 'react-native'
import { type EventFilter, type EventRow, useEventQuery } from '@/core/api/events'
import { isGone } from '@/core/api/isRefused'
import { readOnReturn } from '@/core/api/lists'
import { useTourQuery } from '@/core/api/tours'
import { TimePeriods } from '@/core/enums/attendance'
import { EventState } from '@/core/enums/events'
import { DateUtils } from '@/core/utils/DateUtils'
import { EventsFilterButton } from '@/features/calendar/parts/EventsFilterButton'
import { LeftOut } from '@/features/calendar/parts/LeftOut'
import { EventTypeSlide } from '@/features/calendar/types/EventTypeSlide'
import { TourDetailsSlide, type TourDetailsSlideHandle } from '@/features/enrolment/tours/TourDetailsSlide'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { PlacesMenu } from '@/shell/pages/PlacesMenu'
import { PageSheet, StaffPage } from '@/shell/pages/StaffPage'
import { useListQuery } from '@/shell/pages/useListQuery'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { PageTopContext } from '@/ui/basics/PageScroll'
import { UIText } from '@/ui/basics/UIText'
import { UICalendar } from '@/ui/calendar/UICalendar'
import { LuSelectCalendar } from '@/ui/dates/LuSelectCalendar'
import { TimePeriodMenu } from '@/ui/dates/TimePeriodMenu'
import { ListBar } from '@/ui/lists/ListBar'
import { ShortNote } from '@/ui/notes/ShortNote'
import { Unread } from '@/ui/notes/Unread'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { AddEventButton } from './AddEventButton'
import { EventRequestSlide, type EventRequestSlideHandle } from './EventRequestSlide'
import { EventsListPanel } from './EventsListPanel'
import { PaymentStatusSlide, type PaymentStatusSlideHandle } from './PaymentStatusSlide'
import { useCalendarItems } from './useCalendarItems'

const periods = [TimePeriods.DAILY, TimePeriods.WEEKLY, TimePeriods.MONTHLY]
const modes = { daily: 'day', weekly: 'week', monthly: 'month', yearly: undefined } as const
const { APPROVED, REQUESTED, RESCHEDULED, CANCELED } = EventState

const useStyles = themed(theme => ({
  body: { flexGrow: 1, flexBasis: 0, minHeight: 600, flexDirection: 'row', gap: theme.space(4) },
  stacked: { flexDirection: 'column', flexBasis: 'auto' },
  calendar: { flex: 1 },
  stackedCalendar: { height: 600 },
  // Whatever of it comes late moves nothing that somebody is looking at. It stays in sight in a low window.
  missing: {
    backgroundColor: theme.color('white'),
    ...(Platform.OS === 'web' && { position: 'sticky' as never, bottom: 0 }),
  },
  late: { paddingHorizontal: theme.space(4), paddingVertical: theme.space(2) },
  side: { flexGrow: 0, width: 358 },
  stackedSide: { width: '100%' },
  sideContent: { gap: theme.space(4), padding: theme.space(3) },
}))

const startOn = (today: string): EventFilter => ({
  event_type_id: null,
  period: TimePeriods.DAILY,
  start_date: today,
  state: [APPROVED, REQUESTED, RESCHEDULED, CANCELED],
})

/** All events and visits of the school by day, week or month, and everything that the office does about them. */
export function AdminCalendar() {
  const styles = useStyles()
  const { push, setParams } = useExtendedRouter()
  const isWide = useLgMediaQuery()
  const { filters: filter, changeFilters, searchField } = useListQuery({ filters: startOn })
  const [timeInView, setTimeInView] = useState<{ time: string }>()
  const [showsTypes, setShowsTypes] = useState(false)
  const request = useRef<EventRequestSlideHandle>(null)
  const details = useRef<PaymentStatusSlideHandle>(null)
  const visit = useRef<TourDetailsSlideHandle>(null)

  const seesTours = useUserAuthority().currentUserHasPermission(['tour.view'])
  const { reads, unread, found, items, late } = useCalendarItems(searchField.query, filter, seesTours)

  /** Each day opens by what is on, unless a time is wished for. */
  function showDay(start_date: string, time?: string, period = filter.period) {
    setTimeInView(time ? { time } : undefined)
    changeFilters({ start_date, period })
    // Whoever goes on has read that a link leads nowhere.
    if (linkedEvent.error || linkedTour.error) setParams({ eventId: '', tourId: '' })
  }
  function showEvent(event: EventRow) {
    if (event.state === REQUESTED) request.current?.showSlide(event)
    else details.current?.openSlide(event)
  }
  const { eventId, tourId } = useLocalSearchParams<{ eventId?: string; tourId?: string }>()
  const linkedEvent = useEventQuery(eventId ? { id: eventId } : skipToken, readOnReturn)
  useLinked('eventId', linkedEvent.currentData?.event, event => {
    showDay(event.start_date ?? filter.start_date, event.start_time)
    showEvent(event)
  })
  const linkedTour = useTourQuery(tourId && seesTours ? { tourId } : skipToken, readOnReturn)
  useLinked('tourId', linkedTour.currentData, tour => {
    // A damaged record may have no time.
    const [day, time = ''] = tour.start_time?.split('T') ?? []
    showDay(day ?? filter.start_date, time.slice(0, 5))
    visit.current?.showSlide(tour)
  })

  return (
    <StaffPage title="LABEL_CALENDAR" description="HINT_MANAGE_CALENDAR">
      <ListBar
        placeholder="LABEL_SEARCH_EVENT"
        {...searchField}
        mode={filter.period}
        date={filter.start_date}
        onDateChange={date => showDay(date)}
      >
        <EventsFilterButton
          isOn={Boolean(filter.event_type_id?.length)}
          ticked={filter.event_type_id}
          onApplyFilters={changeFilters}
        />
        <TimePeriodMenu
          periods={periods}
          value={filter.period}
          onChange={period => showDay(filter.start_date, undefined, period)}
        />
        <PlacesMenu
          label="More about events"
          places={[
            {
              permission: 'calendar.event_type.view',
              name: 'LABEL_EVENT_TYPE',
              icon: tags,
              onPress: () => setShowsTypes(true),
            },
            {
              permission: 'calendar.event.update',
              name: 'BTN_EVENT_REQUESTS',
              icon: calendar,
              onPress: () => push('/calendar/event-requests'),
            },
          ]}
        />
      </ListBar>
      <View style={[styles.body, !isWide && styles.stacked]}>
        <PageSheet style={isWide ? styles.calendar : styles.stackedCalendar}>
          {unread.length === reads.length ? (
            <MissingAnswers reads={reads} />
          ) : (
            <>
              <LinkNote read={linkedEvent} />
              <LinkNote read={linkedTour} />
              <UICalendar
                mode={modes[filter.period]}
                date={filter.start_date}
                items={items}
                timeInView={timeInView}
                onPressItem={item => ('tour' in item ? visit.current?.showSlide(item.tour) : showEvent(item.event))}
                onDateChange={date => showDay(DateUtils.serializeDate(date))}
                onShowDay={date => showDay(DateUtils.serializeDate(date), undefined, TimePeriods.DAILY)}
              />
              <View style={styles.missing}>
                {late && (
                  <UIText size={12} color="black60" style={styles.late}>
                    {late}
                  </UIText>
                )}
                {unread.map(part => (
                  <Unread key={part.text} {...part} />
                ))}
                <LeftOut found={found} />
              </View>
            </>
          )}
        </PageSheet>
        <PageSheet style={isWide ? styles.side : styles.stackedSide}>
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.sideContent}>
            <AddEventButton />
            <DaysToShow date={filter.start_date} onShow={showDay} />
          </ScrollView>
        </PageSheet>
      </View>
      <EventRequestSlide ref={request} />
      <PaymentStatusSlide ref={details} />
      <TourDetailsSlide ref={visit} />
      <EventTypeSlide isOpen={showsTypes} onClose={() => setShowsTypes(false)} />
    </StaffPage>
  )
}

type DaysToShowProps = { date: string; onShow: (date: string, time?: string) => void }

/** What leads to a day of the calendar: a month, and the lists of what is on. */
function DaysToShow({ date, onShow }: DaysToShowProps) {
  // In an upright window the calendar lies above, out of sight.
  const isBelow = !useLgMediaQuery()
  const toTop = use(PageTopContext)
  function show(day: string, time?: string) {
    onShow(day, time)
    if (isBelow) toTop?.()
  }
  return (
    <>
      <LuSelectCalendar
        // Shows the month of the day that was chosen elsewhere.
        key={date.slice(0, 7)}
        allowPast
        width="100%"
        selectedDates={[date]}
        onSelectDate={day => show(DateUtils.serializeDate(day))}
      />
      <EventsListPanel scrollToSelectedEvent={place => show(place.date ?? date, place.startTime)} />
    </>
  )
}

/** Says why a link leads nowhere. */
function LinkNote({ read: { error, refetch } }: { read: { error?: unknown; refetch: () => unknown } }) {
  if (!error) return null
  if (isGone(error)) return <ShortNote emoji="⚠️" description="What the link led to isn’t here any more." />
  return <Unread text="What the link leads to couldn’t be read." retry={refetch} />
}

/** Follows a link, as those of the notices, once what it leads to is there, and forgets it: the same one may come again. */
function useLinked<Item>(name: 'eventId' | 'tourId', linked: Item | undefined, follow: (item: Item) => void) {
  const router = useRouter()
  const followLink = useEffectEvent((item: Item) => {
    follow(item)
    router.setParams({ [name]: '' })
  })
  useEffect(() => {
    if (linked) followLink(linked)
  }, [linked])
}
