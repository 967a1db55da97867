import type { Event } from '@/core/api/events'

/**
 * Whether an event is over, on a day that `useToday` hands out. On its last day it isn't yet, whatever the time, and one
 * without a last day never is.
 */
export const isExpired = ({ end_date }: Pick<Event, 'end_date'>, today: string) =>
  end_date !== undefined && end_date < today
