import { type DateInput, DateUtils } from '@/core/utils/DateUtils'
import { type Dayjs, dayjs } from '@/core/utils/dates'

// What the calendars decide. Days are texts here, "2025-02-03": as such they compare and can be looked up.
type Day = string

export const toDay = DateUtils.serializeDate

/** In the order of a calendar's columns. */
export const weekdays = Array.from({ length: 7 }, (_, i) => dayjs().startOf('week').add(i, 'day').format('dddd'))

export type DayRules = {
  /** Without it the days before today can't be chosen. */
  allowPast?: boolean
  /** The first and the last day that can be chosen. */
  minDate?: DateInput
  maxDate?: DateInput
  /** Only these can be chosen; of an empty list none. */
  enabledDates?: readonly DateInput[]
  disabledDates?: readonly DateInput[]
}

/** Tells of each day whether it can be chosen. */
export function dayChooser({ allowPast, minDate, maxDate, enabledDates, disabledDates = [] }: DayRules, today: Day) {
  const enabled = enabledDates && new Set(enabledDates.map(toDay))
  const disabled = new Set(disabledDates.map(toDay))
  const first = minDate && toDay(minDate)
  const last = maxDate && toDay(maxDate)
  return (day: Day) =>
    !disabled.has(day) &&
    (!enabled || enabled.has(day)) &&
    (allowPast || day >= today) &&
    (!first || day >= first) &&
    (!last || day <= last)
}

/** The month that a calendar shows first. */
export const findStartMonth = (minDate?: DateInput, selected?: readonly DateInput[], enabled?: readonly DateInput[]) =>
  dayjs(minDate || selected?.[0] || enabled?.[0]).startOf('month')

/** The weeks of a month, each from Monday to Sunday, with blanks for the days of its neighbours. */
export function generateDateCellsForMonth(month: Dayjs): (Day | undefined)[][] {
  const monday = month.startOf('month').startOf('week')
  const weeks = Math.ceil(month.endOf('month').diff(monday, 'day', true) / 7)
  return Array.from({ length: weeks }, (_, week) =>
    Array.from({ length: 7 }, (_, day) => {
      const date = monday.add(week * 7 + day, 'day')
      return date.isSame(month, 'month') ? toDay(date) : undefined
    }),
  )
}

/** Every day from the first to the last. */
export function listDays(first: DateInput, last: DateInput): Day[] {
  const start = dayjs(toDay(first))
  const count = dayjs(toDay(last)).diff(start, 'day')
  return Array.from({ length: Math.max(0, count) + 1 }, (_, i) => toDay(start.add(i, 'day')))
}

export type SelectionMode = 'single' | 'multi' | 'range'

/** What is selected after a tap on a day. */
export function selectDay(mode: SelectionMode, selection: Day[], day: Day): Day[] {
  if (mode === 'multi') return selection.includes(day) ? selection.filter(other => other !== day) : [...selection, day]
  const [first] = selection
  return mode === 'range' && selection.length === 1 && first! <= day ? [first!, day] : [day]
}

export type WeekRange = [monday: Dayjs, sunday: Dayjs]

/** The whole weeks that are selected after a tap on a day: a later week stretches the range, any other starts it anew. */
export function selectWeek(range: WeekRange | undefined, day: DateInput): WeekRange {
  const monday = dayjs(day).startOf('week')
  const sunday = dayjs(day).endOf('week')
  return range && monday.isAfter(range[1]) ? [range[0], sunday] : [monday, sunday]
}

/** Where a key leads from a day: no further than the bounds, and with Home and End not out of the month. */
export function followKey(key: string, from: Day, { minDate, maxDate }: DayRules = {}): Day | undefined {
  const day = dayjs(from)
  const [monday, sunday] = [day.startOf('week'), day.endOf('week')]
  const [first, last] = [day.startOf('month'), day.endOf('month')]
  const to = {
    ArrowLeft: day.subtract(1, 'day'),
    ArrowRight: day.add(1, 'day'),
    ArrowUp: day.subtract(1, 'week'),
    ArrowDown: day.add(1, 'week'),
    PageUp: day.subtract(1, 'month'),
    PageDown: day.add(1, 'month'),
    Home: monday.isBefore(first) ? first : monday,
    End: sunday.isAfter(last) ? last : sunday,
  }[key]
  if (minDate && to?.isBefore(minDate, 'day')) return toDay(minDate)
  if (maxDate && to?.isAfter(maxDate, 'day')) return toDay(maxDate)
  return to && toDay(to)
}

/** The years of a menu, the latest first. A bound outside of them cuts off nothing. */
export function listYears(minYear = 0, maxYear = 0): number[] {
  const latest = dayjs().year() + 3
  const years = Array.from({ length: 104 }, (_, i) => latest - i)
  return years.slice(Math.max(0, years.indexOf(maxYear)), years.indexOf(minYear) + 1 || undefined)
}
