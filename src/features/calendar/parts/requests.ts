import type { EventRow } from '@/core/api/events'
import type { User } from '@/core/api/users'
import { EventState } from '@/core/enums/events'

type Reader = Pick<User, 'email' | 'children'>

/** Whether somebody has asked the school for an event themselves. */
export const hasAskedFor = ({ requester_profile: requester }: EventRow, { email }: Reader) =>
  requester !== undefined && requester.email === email

/**
 * Whether somebody reads how the request for an event stands. For the child’s other parent it is an event like any other
 * once the school has agreed.
 */
export const seesRequest = (event: EventRow, reader: Reader) =>
  hasAskedFor(event, reader) ||
  (event.state !== EventState.APPROVED &&
    !!reader.children?.some(({ _id }) => _id === event.requester_profile?.child_profile?._id))
