import { type EventRow, eventsApi } from '@/core/api/events'
import { useUnchanged } from '@/ui/forms/useUnchanged'

/** What the office says yes or no to. */
const wishOf = ({ state, name, description, start_date, end_date, start_time, end_time }: EventRow) => [
  ...[state, name, description],
  ...[start_date, end_date, start_time, end_time],
]

/** Tells whether a parent's request is still as the office sees it. */
export function useSeenRequest(event: EventRow) {
  const isUnchanged = useUnchanged(eventsApi.endpoints.event, 'Event', answer => wishOf(answer.event))
  return () => isUnchanged({ id: event.ref_id }, wishOf(event))
}
