import { DateUtils } from '@/core/utils/DateUtils'

/** A weekday, and from when until when a child is at the school. */
export type DayRow = { day: string; timeRange: string }

/** A part of a care plan; times are "HH:mm". */
type Part = { selected_days: string[]; start_time?: string; end_time?: string }

/** The first and the last time of a day on which several parts of a plan fall. */
function findTime(parts: (Part | undefined)[]) {
  const times = (name: 'start_time' | 'end_time') => parts.flatMap(part => part?.[name] || []).sort()
  return { start: times('start_time')[0], end: times('end_time').at(-1) }
}

/** A row for each morning, in the order of the plan; what else falls on its day makes the day longer. */
export const weekRows = (mornings: Part, others: (Part | undefined)[]): DayRow[] =>
  mornings.selected_days.map(day => {
    const { start, end } = findTime([mornings, ...others.filter(part => part?.selected_days?.includes(day))])
    return { day, timeRange: DateUtils.formatTimeRange(start, end) }
  })
