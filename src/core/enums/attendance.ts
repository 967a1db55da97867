/** The period of a list filter, as it travels in `filter.period`. */
export const TimePeriods = { DAILY: 'daily', WEEKLY: 'weekly', MONTHLY: 'monthly', YEARLY: 'yearly' } as const
export type TimePeriods = (typeof TimePeriods)[keyof typeof TimePeriods]
