import type { EventRow } from '@/core/api/events'
import { EventState } from '@/core/enums/events'
import { eventItems } from '@/features/calendar/parts/eventItems'

/** What the office's calendar shows of an event: what is asked for or cancelled says so, and by whom it was asked for. */
export function staffItems(event: EventRow) {
  const { state, requester_profile: requester } = event
  const items = eventItems(event, state === EventState.REQUESTED || state === EventState.CANCELED)
  const avatar = requester && { source: requester.avatar?.url, name: requester.name }
  return items.map(item => ({ ...item, avatar, event }))
}
