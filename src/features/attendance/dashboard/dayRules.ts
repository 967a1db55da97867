import type { Attendance } from '@/core/api/attendance'
import { isIn } from '@/features/attendance/parts/signing'
import type { ColorToken } from '@/ui/theme/theme'

/** The two boxes with which staff sign a child in and out. Who has left can be signed in again. */
export function signBoxes(day: Attendance, today: string) {
  const { signed_in, signed_out, failed_sign_in, failed_sign_out } = day
  const isToCome = day.date > today
  return {
    signIn: {
      isChecked: isIn(day),
      isDisabled: isIn(day) || isToCome,
      isMissing: !signed_in && failed_sign_in === true,
    },
    signOut: {
      isChecked: signed_out === true,
      isDisabled: !signed_in || signed_out === true || isToCome,
      isMissing: !signed_out && failed_sign_out === true,
    },
  }
}

type ChipTheme = { bgColor: ColorToken; borderColor: ColorToken }

/** How a day of the week looks, from its most telling fact on. */
export function pickDayChipTheme({ leave, signed_in, signed_out }: Attendance): ChipTheme {
  if (leave) return { bgColor: 'error.200', borderColor: 'error.200' }
  if (signed_in && signed_out) return { bgColor: 'success.200', borderColor: 'success.200' }
  return { bgColor: 'white', borderColor: signed_in ? 'success.500' : 'gray.200' }
}

/** Whether the child stayed beyond the morning, as far as its last stay has ended. */
export const stayedForAfternoon = ({ transactions }: Attendance) =>
  (transactions?.at(-1)?.exit_data?.sign_out_time ?? '').slice(0, 5) > '11:00'

const opening = '08:00:00'
const closing = '18:00:00'

const secondsOf = (time: string) => {
  const [hours = 0, minutes = 0, seconds = 0] = time.split(':').map(Number)
  return hours * 3600 + minutes * 60 + seconds
}
const timeOr = (time: string | undefined, other: string) => secondsOf(time && time !== 'N/A' ? time : other)

/** A stretch of the day, in percent of the hours for which the child is expected; it may reach beyond them. */
export type TimelinePart = { isStay: boolean; x: number; width: number }

/** The stays of a day, each after the gap that parts it from the last one. */
export function timelineOf({ transactions = [], ...day }: Attendance): TimelinePart[] {
  let start = timeOr(day.actual_sign_in_time, opening)
  let end = timeOr(day.actual_sign_out_time, closing)
  if (end <= start) [start, end] = [secondsOf(opening), secondsOf(closing)]

  const part = (isStay: boolean, from: number, to: number) => ({
    isStay,
    x: ((from - start) / (end - start)) * 100,
    // Whoever comes after closing time hasn't left before.
    width: (Math.max(0, to - from) / (end - start)) * 100,
  })
  const stays = transactions.map(({ entry_data, exit_data }) => ({
    from: timeOr(entry_data?.sign_in_time, opening),
    to: timeOr(exit_data?.sign_out_time, closing),
  }))
  return stays.flatMap(({ from, to }, i) => {
    const last = stays[i - 1]
    return last ? [part(false, last.to, from), part(true, from, to)] : [part(true, from, to)]
  })
}
