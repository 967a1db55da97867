import type { TourSlot } from '@/core/api/tours'
import { DateUtils } from '@/core/utils/DateUtils'

/** The days of hours, "YYYY-MM-DD", each once. */
export const daysOf = (slots: readonly TourSlot[] = []) => [
  ...new Set(slots.map(({ start_time }) => start_time.slice(0, 10))),
]

/** The days on which somebody can still come. */
export const freeDays = (slots: readonly TourSlot[] = []) => daysOf(slots.filter(({ available }) => available))

/**
 * The hours of a day that can be chosen. The chosen one stays among them when it is taken: after a lost answer this very
 * visit may have taken it.
 */
export const slotsOn = (slots: readonly TourSlot[] = [], day?: string, chosen?: string) =>
  slots.filter(({ _id, start_time, available }) => start_time.slice(0, 10) === day && (available || _id === chosen))

/** "09:30 AM", as the clock of the school shows it. */
export const slotTime = ({ start_time }: Pick<TourSlot, 'start_time'>) =>
  DateUtils.format12HourTime(start_time.slice(11, 16))

/** What the school is sent when a visit moves: the day of the new hour with the old time of day. The slot decides. */
export const proposal = ({ _id, start_time }: Pick<TourSlot, '_id' | 'start_time'>, before: string) => ({
  state: 'reschedule' as const,
  start_time: `${start_time.slice(0, 10)}T${before.slice(11, 19)}`,
  slot_id: _id,
})
