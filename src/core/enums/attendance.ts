/** The period of a list filter, as it travels in `filter.period`. */
export const TimePeriods = { DAILY: 'daily', WEEKLY: 'weekly', MONTHLY: 'monthly', YEARLY: 'yearly' } as const
export type TimePeriods = (typeof TimePeriods)[keyof typeof TimePeriods]

/** Why a child stays at home. */
export const LeaveTypes = { SICK_LEAVE: 'sick_leave', HOLIDAY: 'holiday' } as const
export type LeaveTypes = (typeof LeaveTypes)[keyof typeof LeaveTypes]

/** What the staff's attendance list can be narrowed to. */
export const AttendanceTypes = { SIGN_IN: 'sign_in', SIGN_OUT: 'sign_out' } as const
export type AttendanceTypes = (typeof AttendanceTypes)[keyof typeof AttendanceTypes]
