/*
 * Sorts the days of a camp and derives its status from the first and last of them, compared with
 * today.
 */
import { CampStatus } from '../enums/store'
import { DateUtils } from './DateUtils'
import { dayjs } from './dates'

export const CampUtils = {
  /** The days of a camp from the first to the last, and the range that they span, as text. */
  getSortedDates(dates: readonly string[]): { sortedDates: string[]; dateRange: string } {
    const sortedDates = [...dates].sort((a, b) => dayjs(a).diff(b))
    const [first, last] = [sortedDates[0], sortedDates.at(-1)]
    return { sortedDates, dateRange: first && last ? DateUtils.formatDateRange(first, last) : '' }
  },
  getCampStatus(dates: readonly string[]): CampStatus {
    const { sortedDates } = CampUtils.getSortedDates(dates)
    const [first, last] = [sortedDates[0], sortedDates.at(-1)]
    if (!first) return CampStatus.UPCOMING
    // Counts from midnight, as `diff` drops part days: at 23:59 on 1 July, 4 July would be 2 days
    // ahead instead of 3, and so UPCOMING_SOON. A camp that begins today would also count as
    // started.
    const today = dayjs().startOf('day')
    if (dayjs(last).isBefore(today)) return CampStatus.COMPLETED
    if (dayjs(first).isBefore(today)) return CampStatus.STARTED
    const daysAhead = dayjs(first).diff(today, 'day')
    if (daysAhead > 7) return CampStatus.UPCOMING
    return daysAhead > 2 ? CampStatus.UPCOMING_WEEK : CampStatus.UPCOMING_SOON
  },
}
