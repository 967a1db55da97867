import type { EventBody } from '@/core/api/events'
import { EventState } from '@/core/enums/events'

export type Rejection = {
  cancel_reason: string
  isReschedule?: boolean
  propose_start_date?: string
  propose_end_date?: string
  propose_start_time?: string
  propose_end_time?: string
}

/** What the school is told: a plain no, or another date in place of the one that was asked for. */
export function rejectionBody({ isReschedule, cancel_reason, ...proposal }: Rejection): EventBody {
  if (!isReschedule) return { event: { cancel_reason, state: EventState.REJECTED } }
  return {
    event: {
      cancel_reason,
      ...proposal,
      start_date: proposal.propose_start_date,
      end_date: proposal.propose_end_date,
      start_time: proposal.propose_start_time,
      end_time: proposal.propose_end_time,
      state: EventState.RESCHEDULED,
    },
  }
}
