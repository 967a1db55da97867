import { TimePeriods } from '../enums/attendance'
import type { PaymentStatus } from '../enums/events'
import { type AvailExtraHoursFlag, ExtraCareRequestState } from '../enums/store'
import type { Attachment } from './attachments'
import type { Student } from './children'
import type { PagedList } from './lists'
import { path } from './path'
import type { Ask } from './unanswered'

// What extra days and extra hours have in common.

/** Care on one day, which is still to be asked for. */
export type DateTimeSlot = {
  /** "YYYY-MM-DD" */
  date: string
  /** "HH:mm" */
  start_time: string
  end_time: string
  /** Of extra hours only. */
  flag?: AvailExtraHoursFlag
}

/** An extra day, or extra hours on one side of a day. */
export type ExtraCareRequest = {
  _id: string
  ref_id: string
  date: string
  start_time?: string
  /** When the care ends. */
  pick_up_time?: string
  state?: ExtraCareRequestState
  /** Of extra hours only. */
  flag?: AvailExtraHoursFlag
  /** Of extra days only. */
  payment_status?: PaymentStatus
  child_details: {
    _id: string
    name: string
    avatar?: Attachment | null
    groups?: { name: string; primary?: boolean }[]
    /** Without it, the price of another day isn't known. */
    age_group_id?: string
  }
}

/** Parents narrow their requests by the state alone. */
export type ExtraCareFilter = {
  state: ExtraCareRequestState
  /** An empty list stands for all. */
  group?: string[]
  period?: TimePeriods
  date?: string
}

export type ExtraCareRequests = PagedList<'requests', ExtraCareRequest>

/** Whether a child has each of the slots that were sent for it, as the list at the address tells it. */
export async function hasSlots(ask: Ask, url: string, childId: string, slots: DateTimeSlot[]) {
  // Staff name a child by its `ref_id`, the lists always by its `_id`.
  const known = (await ask(path`/children/${childId}`)) as { child: Student } | undefined
  const found = await Promise.all(
    slots.map(async ({ date, flag }) => {
      const filter = { state: ExtraCareRequestState.ACTIVE, group: [], period: TimePeriods.DAILY, date }
      const params = { page: 1, per_page: 500, query: '', filter, sort_by: { created_at: 'desc' } }
      const answer = (await ask({ url, params })) as ExtraCareRequests | undefined
      return answer?.requests.some(
        request => request.child_details._id === known?.child._id && request.date === date && request.flag === flag,
      )
    }),
  )
  return found.every(Boolean)
}
