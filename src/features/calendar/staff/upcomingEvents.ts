import type { EventRow } from '@/core/api/events'

type Days = Pick<EventRow, 'start_date' | 'end_date'>

/** What begins or goes on after today, the next first. */
export const upcomingEvents = <Item extends Days>(events: readonly Item[], today: string): Item[] =>
  events
    .filter(({ start_date = '', end_date = '' }) => start_date > today || end_date > today)
    .sort((a, b) => (a.start_date ?? '').localeCompare(b.start_date ?? ''))
