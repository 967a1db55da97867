import { type EventRow, eventsApi } from '@/core/api/events'
import { useUnchanged } from '@/ui/forms/useUnchanged'

/** What families and the office say yes or no to. */
const termsOf = (event: EventRow) => [
  ...[event.state, event.name, event.description, event.payment_amount],
  ...[event.start_date, event.end_date, event.start_time, event.end_time],
  ...[event.propose_start_date, event.propose_end_date, event.propose_start_time, event.propose_end_time],
]

/** Tells whether an event, or a parent's request for one, is still as it stands on the page. */
export function useSeenEvent(event: EventRow) {
  const isUnchanged = useUnchanged(
    eventsApi.endpoints.event,
    'Event',
    answer => termsOf(answer.event),
    'This event has changed meanwhile. Please look at it once more.',
  )
  return () => isUnchanged({ id: event.ref_id }, termsOf(event))
}
