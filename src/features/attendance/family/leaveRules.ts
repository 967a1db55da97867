import type { Leave, LeaveBody } from '@/core/api/leaves'

/** A leave that has begun stays as it is. Days are "YYYY-MM-DD" and compare as texts. */
export const leaveIsInPast = ({ start_date }: Partial<Leave>, today: string) => !!start_date && start_date < today

/** What is wrong with a first or a last day, as a text key, when the other day of the leave is this one. */
export const checkFirstDay = (day: string, last?: string) =>
  last && day > last ? 'HINT_START_DATE_LATER_END_DATE' : undefined
export const checkLastDay = (day: string, first?: string) => {
  if (!first) return 'HINT_NO_START_DATE'
  return day < first ? 'HINT_END_DATE_EARLIER_START_DATE' : undefined
}

/** What the form of a leave starts from. Of a leave in several parts that is the whole. */
export const toLeaveForm = (leave: Leave): Leave => ({ ...leave, ...(leave.leave_range_id && leave.range_details) })

/** The form as it travels: with whatever it has no field for, and a new leave without an empty note. */
export const toLeaveBody = (leave: Partial<Leave>, childId: string): LeaveBody => ({
  leave: { ...(leave as Leave), reason: leave._id ? leave.reason : leave.reason || undefined, child_id: childId },
})
