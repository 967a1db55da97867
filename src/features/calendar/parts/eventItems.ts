import type { EventRow } from '@/core/api/events'
import { EventState } from '@/core/enums/events'
import { translate } from '@/core/texts/translate'
import type { CalendarItem } from '@/ui/calendar/CalendarItem'
import { listDays } from '@/ui/dates/monthGrid'

/** What a calendar shows of an event: an item on each of its days, from the same hour to the same hour. */
export function eventItems(event: EventRow, showsState: boolean): CalendarItem[] {
  const { ref_id, name, state, start_date, end_date = start_date, start_time, end_time = start_time } = event
  if (!start_date || !end_date || !start_time || end_date < start_date) return []
  const type = event.event_type?.name ?? ''
  const child = event.requester_profile?.child_profile
  return listDays(start_date, end_date).map(day => ({
    id: ref_id,
    title: name,
    start: `${day}T${start_time}`,
    end: `${day}T${end_time}`,
    colorName: type,
    state,
    isOff: state === EventState.CANCELED,
    showsState,
    avatar: { source: child?.avatar?.url, name: child?.name || name },
    detail: `${translate('LABEL_EVENT_TYPE')}: ${type}`,
  }))
}
