import { useDispatch } from 'react-redux'
import { type EventRow, eventsApi } from '@/core/api/events'
import { latestOf, useReadAnew } from '@/core/api/latestOf'
import { isSame } from '@/core/utils/mergeChanges'
import { showResultToast } from '@/ui/overlays/toasts'

/** What the office says yes or no to. */
const wishOf = ({ state, name, description, start_date, end_date, start_time, end_time }: EventRow) => [
  ...[state, name, description],
  ...[start_date, end_date, start_time, end_time],
]

/**
 * Tells whether a parent's request is still as the office sees it, so that nobody answers one unseen. If it isn't, that
 * is said, and whatever shows events reads them anew.
 */
export function useSeenRequest(event: EventRow) {
  const dispatch = useDispatch()
  const readEvent = useReadAnew(eventsApi.endpoints.event)
  return async () => {
    const latest = await latestOf(readEvent({ id: event.ref_id }), answer => answer.event)
    const isSeen = !latest || isSame(wishOf(latest), wishOf(event))
    if (!isSeen) {
      dispatch(eventsApi.util.invalidateTags(['Event']))
      showResultToast('info', 'This request has changed meanwhile. Please look at it once more.')
    }
    return isSeen
  }
}
