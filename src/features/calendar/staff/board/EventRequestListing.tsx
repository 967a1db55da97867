import { useRef } from 'react'
import { ScrollView } from 'react-native'
import type { EventRow } from '@/core/api/events'
import { TimePeriods } from '@/core/enums/attendance'
import { EventState } from '@/core/enums/events'
import { EventsFilterButton } from '@/features/calendar/parts/EventsFilterButton'
import { StaffPage } from '@/shell/pages/StaffPage'
import { useListQuery } from '@/shell/pages/useListQuery'
import { ChipChoice } from '@/ui/choices/ChipChoice'
import { ListBar } from '@/ui/lists/ListBar'
import { useResponsiveValue } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { EventRequestSlide, type EventRequestSlideHandle } from '../EventRequestSlide'
import { PaymentStatusSlide, type PaymentStatusSlideHandle } from '../PaymentStatusSlide'
import { type BoardFilters, EventRequestsScrollView } from './EventRequestsScrollView'
import { NextYearsRequests } from './NextYearsRequests'

const { REQUESTED, APPROVED, RESCHEDULED, REJECTED } = EventState

const periods = [
  { value: TimePeriods.DAILY, label: 'LABEL_DAILY' },
  { value: TimePeriods.WEEKLY, label: 'LABEL_WEEKLY' },
  { value: TimePeriods.MONTHLY, label: 'LABEL_MONTHLY' },
  { value: TimePeriods.YEARLY, label: 'LABEL_YEARLY' },
]

const useStyles = themed(theme => ({
  // As high as the window leaves it: each column scrolls by itself.
  board: { flexGrow: 1, flexBasis: 0, minHeight: 480 },
  columns: { gap: theme.space(3) },
}))

/** What is asked of the school on a board, a column for each answer that it can give. */
export function EventRequestListing() {
  const styles = useStyles()
  const { filters, changeFilters, searchField } = useListQuery<BoardFilters>({
    filters: today => ({ event_type_id: null, period: TimePeriods.YEARLY, start_date: today }),
  })
  // Where they don't all find room, the edge of the next one tells that there are more.
  const inSight = useResponsiveValue({ base: 1, md: 2.15, lg: 4 })
  const request = useRef<EventRequestSlideHandle>(null)
  const details = useRef<PaymentStatusSlideHandle>(null)

  const asked = { filters, query: searchField.query }
  const showDetails = (event: EventRow) => details.current?.openSlide(event)
  return (
    <StaffPage title="BTN_EVENT_REQUESTS" description="What families have asked for, and what has become of it.">
      <ListBar
        placeholder="LABEL_SEARCH_EVENT"
        {...searchField}
        mode={filters.period}
        date={filters.start_date}
        onDateChange={start_date => changeFilters({ start_date })}
      >
        <EventsFilterButton
          isOn={Boolean(filters.event_type_id?.length)}
          ticked={filters.event_type_id}
          onApplyFilters={changeFilters}
        />
        <ChipChoice items={periods} value={filters.period} onChange={period => changeFilters({ period })} />
      </ListBar>
      <ScrollView
        horizontal
        style={styles.board}
        contentContainerStyle={[styles.columns, { width: `${400 / inSight}%` }]}
      >
        <EventRequestsScrollView
          {...asked}
          state={REQUESTED}
          onPressEvent={event => request.current?.showSlide(event)}
          onApproveEvent={event => request.current?.showSlide(event, APPROVED)}
          onRejectEvent={event => request.current?.showSlide(event, REJECTED)}
        >
          <NextYearsRequests {...asked} onShow={start_date => changeFilters({ start_date })} />
        </EventRequestsScrollView>
        <EventRequestsScrollView {...asked} state={APPROVED} onPressEvent={showDetails} />
        <EventRequestsScrollView {...asked} state={RESCHEDULED} onPressEvent={showDetails} />
        <EventRequestsScrollView {...asked} state={REJECTED} onPressEvent={showDetails} />
      </ScrollView>
      <EventRequestSlide ref={request} />
      <PaymentStatusSlide ref={details} />
    </StaffPage>
  )
}
