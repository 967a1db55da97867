import { DateUtils } from '@/core/utils/DateUtils'
import { dayjs } from '@/core/utils/dates'

// Hours that the office is about to publish. They go by their start, "YYYY-MM-DDTHH:mm:ss", as those of the school do.

const minutesOf = (start: string) => Number(start.slice(11, 13)) * 60 + Number(start.slice(14, 16))

const overlap = (one: string, other: string) =>
  one.slice(0, 10) === other.slice(0, 10) && Math.abs(minutesOf(one) - minutesOf(other)) < 60

/** The hours that a time, "HH:mm", gives on the chosen days, parted by whether those that are there leave them room. */
export function proposeHours(days: readonly string[], time: string, others: readonly string[]) {
  const starts = days.map(day => DateUtils.combineDateAndTime(day, time))
  const isFree = (start: string) => !others.some(other => overlap(start, other))
  return { free: starts.filter(isFree), taken: starts.filter(start => !isFree(start)) }
}

/** What the school is sent. */
export const newSlot = (start_time: string) => ({
  date: start_time.slice(0, 10),
  start_time,
  end_time: dayjs(start_time).add(1, 'hour').format('YYYY-MM-DDTHH:mm:ss'),
})
