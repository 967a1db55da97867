import type { Event, EventSchedule } from '@/core/api/events'
import { EventState } from '@/core/enums/events'
import { DateUtils } from '@/core/utils/DateUtils'

export type Schedule = Partial<EventSchedule>

type Schedules = {
  /** When it is, or when it was to be before the school proposed another date. */
  own: Schedule
  /** The date that the school proposes in its place. */
  proposed?: Schedule
}

/** When an event takes place, as its details tell. */
export function schedulesOf(event: Omit<Event, 'parents' | 'staffs' | 'booking_details'>): Schedules {
  if (event.state !== EventState.RESCHEDULED) return { own: event }
  const { propose_start_date, propose_end_date, propose_start_time, propose_end_time } = event
  return {
    own: event.before_update_dates ?? event,
    proposed: {
      start_date: propose_start_date,
      end_date: propose_end_date,
      start_time: propose_start_time,
      end_time: propose_end_time,
    },
  }
}

/** "Feb 3, 2025 | 09:00 AM - 05:30 PM" */
export const describeSchedule = ({ start_date, end_date = start_date, start_time = '', end_time = '' }: Schedule) =>
  start_date && end_date ? DateUtils.formatDateTimeRange(start_date, end_date, start_time, end_time) : '-'
