import { type Dayjs, dayjs } from './dates'
import { daysOfWeek } from './daysOfWeek'

/** A "YYYY-MM-DD" text, an ISO timestamp or a date value. */
export type DateInput = string | Date | Dayjs

/** A time of day, "HH:mm" with or without seconds, on a day on which no clock is put forward or back. */
const clock = (time?: string) => dayjs(time ? `2000-01-01T${time}` : null)

/** A day may have no such time: it is missing then, or "N/A". */
function showTime(time: string | undefined, format: string) {
  const shown = clock(time)
  return shown.isValid() ? shown.format(format) : '-'
}

/** A damaged record may lack its date. Without this it would show today's. */
function showDate(date: DateInput, format: string, parseFormat?: string) {
  const shown = dayjs(date ?? null, parseFormat)
  return shown.isValid() ? shown.format(format) : '-'
}

const count = (amount: number, unit: string) => `${amount} ${unit}${amount === 1 ? '' : 's'}`

/** Turns dates and times into the texts that people read and into those that travel to the school. */
export const DateUtils = {
  /** "9:05am"; "-" without a time. */
  formatTime: (time?: string) => showTime(time, 'h:mma'),
  /** "9:00am - 5:30pm" */
  formatTimeRange: (start?: string, end?: string) => `${DateUtils.formatTime(start)} - ${DateUtils.formatTime(end)}`,
  /** "09:05 AM"; "-" without a time. */
  format12HourTime: (time?: string) => showTime(time, 'hh:mm A'),
  /** "9:05 pm" becomes "21:05". */
  format24HourTime: (time: string) => dayjs(`2000-01-01 ${time.toLowerCase()}`, 'YYYY-MM-DD h:mm a').format('HH:mm'),
  /** "09:05" */
  serializeTime: (hours: number, minutes: number) =>
    [hours, minutes].map(part => String(part).padStart(2, '0')).join(':'),
  /** "10:05 AM" for "09:05" */
  addOneHourTime: (time: string) => clock(time).add(1, 'hour').format('hh:mm A'),
  /** Hours from one time of day to the next time that the clock shows the other, to one decimal. */
  getTimeDifference(start: string, end: string): number {
    const minutes = clock(end).diff(clock(start), 'minute')
    return Math.round((minutes < 0 ? minutes + 24 * 60 : minutes) / 6) / 10
  },
  /**
   * "HH:mm" of a timestamp: on the device's clock, or as written when `parseFormat` leaves out the offset, such as
   * "YYYY-MM-DDTHH:mm:ss".
   */
  toTimeFormat: (timestamp: string, parseFormat?: string) => showDate(timestamp, 'HH:mm', parseFormat),

  /** "Mon 3rd Feb, 2025" */
  formatShortDate: (date: DateInput, format = 'ddd Do MMM, YYYY') => showDate(date, format),
  /** "Monday February 3rd, 2025" */
  formatLongDate: (date: DateInput, format = 'dddd MMMM Do, YYYY') => showDate(date, format),
  /** "February 3rd, 2025" */
  formatLongDateWithoutDay: (date: DateInput, format = 'MMMM Do, YYYY') => showDate(date, format),
  /** "3rd Feb, 2025"; of a timestamp the day as written, whatever its offset. */
  formatDate: (date: DateInput, parseFormat = 'YYYY-MM-DD') =>
    showDate(date, 'Do MMM, YYYY', typeof date === 'string' ? parseFormat : undefined),
  /** "February 2025" */
  formatMonthYear: (date: DateInput) => showDate(date, 'MMMM YYYY'),
  /** "Monday" */
  formatToDay: (date: DateInput) => showDate(date, 'dddd'),
  /** "03.02.2025" */
  formatToDotDate: (date: DateInput) => showDate(date, 'DD.MM.YYYY'),
  /** "2025-02-03" */
  serializeDate: (date: DateInput) => dayjs(date).format('YYYY-MM-DD'),
  /** "2025-02-03T14:30:00" */
  combineDateAndTime: (date: DateInput, time: string) => dayjs(date).format(`YYYY-MM-DD[T${time}]:ss`),

  /** "Feb 3, 2025" or "Feb 3 - Mar 5, 2025" */
  formatDateRange(first: DateInput, last: DateInput): string {
    const end = showDate(last, 'MMM D, YYYY')
    return dayjs(first).isSame(last, 'day') ? end : `${showDate(first, 'MMM D')} - ${end}`
  },
  /** "Feb 3, 2025 | 09:00 AM - 05:30 PM" */
  formatDateTimeRange(first: DateInput, last: DateInput, start: string, end: string): string {
    const times = `${DateUtils.format12HourTime(start)} - ${DateUtils.format12HourTime(end)}`
    return `${DateUtils.formatDateRange(first, last)} | ${times}`
  },
  /** The week around a day: "3-9 Feb 2025" or "27 Jan - 2 Feb 2025" */
  formatDateRangeWithWeek(day: DateInput): string {
    const monday = dayjs(day).startOf('week')
    const sunday = dayjs(day).endOf('week')
    const start = monday.isSame(sunday, 'month') ? monday.format('D-') : monday.format('D MMM - ')
    return start + sunday.format('D MMM YYYY')
  },
  /** What an attendance list is asked for: the day alone, or the week around it. */
  getStartAndEndDateOfWeek: (date: string, daily: boolean): { start_date: string; end_date?: string } =>
    daily
      ? { start_date: date }
      : {
          start_date: DateUtils.serializeDate(dayjs(date).startOf('week')),
          end_date: DateUtils.serializeDate(dayjs(date).endOf('week')),
        },
  /** The school's days. */
  daysOfWeek,

  /** "3 years"; with `withoutSuffix` false "3 years ago" or "in 2 days". */
  fromNow: (date: DateInput, withoutSuffix = true) => (date ? dayjs(date).fromNow(withoutSuffix) : '-'),
  /** "2 years, 3 months" */
  formatToAge(birthDate: DateInput): string {
    const age = dayjs().diff(birthDate, 'month', true)
    if (age < 0) return 'Unborn'
    if (age < 1) return 'Less than a month'
    // Rounded as a whole: what comes to twelve months makes a year.
    const months = Math.round(age)
    const parts = [count(Math.floor(months / 12), 'year'), count(months % 12, 'month')]
    return parts.filter(part => !part.startsWith('0')).join(', ')
  },
}
