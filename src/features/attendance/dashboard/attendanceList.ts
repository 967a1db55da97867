import type { AttendanceListFilter } from '@/core/api/attendance'
import { UrlSerializer } from '@/core/api/UrlSerializer'
import { AttendanceTypes, TimePeriods } from '@/core/enums/attendance'
import { DateUtils } from '@/core/utils/DateUtils'
import { dayjs } from '@/core/utils/dates'

/** Which page of which children the dashboard shows. */
export type AttendancePage = { page: number; query: string; per_page: number; filter: AttendanceListFilter }

export const startingFilters = (date: string): AttendanceListFilter => ({
  activities: null,
  period: TimePeriods.DAILY,
  normal_plans: null,
  extended_care: null,
  leave_type: null,
  date,
  group: null,
  attendance_type: null,
})

/**
 * The filters after a change. This week is always looked at from today: from one of its later days it would be a week
 * to come, and "Today", which is pressed already for the whole week, wouldn't lead back.
 */
export function changedFilters(
  filters: AttendanceListFilter,
  change: Partial<AttendanceListFilter>,
  today: string,
): AttendanceListFilter {
  const changed = { ...filters, ...change }
  const isThisWeek = changed.period === TimePeriods.WEEKLY && dayjs(changed.date).isSame(today, 'week')
  return isThisWeek && changed.date > today ? { ...changed, date: today } : changed
}

/** What the list of a day that has come is asked for. The filters hold what was ticked; the rest is added here. */
export function attendanceParams({ filter, ...page }: AttendancePage) {
  const { attendance_type: types, date } = filter
  // A week has no column for it, and nobody would see that it narrows the list.
  const care = filter.period === TimePeriods.DAILY ? filter.extended_care : null
  const weekday = DateUtils.formatToDay(date).toLowerCase()
  return {
    ...page,
    sort_by: { hours_attended: null },
    filter: {
      ...filter,
      // Evenings are also booked for one weekday, or for a special day.
      extended_care: care?.includes('evenings') ? [...care, weekday, 'special_days'] : care,
      ...(types?.includes(AttendanceTypes.SIGN_IN) && { signed_in: true }),
      ...(types?.includes(AttendanceTypes.SIGN_OUT) && { signed_out: true }),
    },
  }
}

/** What the list of a day or a week to come is asked for. Nothing narrows it: what was searched for waits for the way back. */
export const virtualAttendanceParams = ({ filter, ...page }: AttendancePage) => ({
  ...page,
  query: '',
  ...DateUtils.getStartAndEndDateOfWeek(filter.date, filter.period === TimePeriods.DAILY),
})

/** Where the browser finds the list as a file. */
export function exportAddress(restBaseUrl: string, list: AttendancePage) {
  const [month, year] = DateUtils.formatMonthYear(list.filter.date).toLowerCase().split(' ')
  const params = UrlSerializer.serializeParams({ ...attendanceParams(list), month, year })
  return `${restBaseUrl}/attendance/export_to_csv?${params}`
}
