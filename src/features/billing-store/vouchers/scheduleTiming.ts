import type { DateTimeSlot } from '@/core/api/extraCare'
import type { ScheduleTiming } from '@/core/api/vouchers'
import { AvailExtraHoursFlag } from '@/core/enums/store'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'

/** The school's own day. Extra hours lie between it and the day of the child. */
const opening = '07:30'
const closing = '18:00'

/** What can be added to a child's day, and what its family should know about that day. */
export type ExtraHoursOffer = {
  alertMessage: { type: 'info' | 'warning'; message: string }
  /** When the child comes otherwise: an early bird lasts until then. */
  earlyBirdUntil?: string
  /** When the child leaves otherwise: a late pickup counts from then. */
  pickupFrom?: string
}

export const warning = (message: string): ExtraHoursOffer => ({ alertMessage: { type: 'warning', message } })
const info = (message: string) => ({ type: 'info', message }) as const

/** Reads the school's answer for a day. Nothing can be added to a side that is taken, or that the school is closed for. */
export function processScheduleTiming(timing: ScheduleTiming | undefined): ExtraHoursOffer {
  if (!timing) return warning('ERROR_NO_SCHEDULE_FOR_SELECTED_DATE')
  const [start = '', end = ''] = [timing.start_time?.trim(), timing.end_time?.trim()]
  if (!start && !end) return warning('HINT_BOTH_EXTRA_CARE_OPTIONS_ALREADY_AVAILED')

  const offer = {
    earlyBirdUntil: start > opening ? start : undefined,
    pickupFrom: end && end < closing ? end : undefined,
  }
  if (start && end) {
    const endTime = DateUtils.formatTime(end)
    return { ...offer, alertMessage: info(translate('HINT_SCHEDULE_END_TIME', { endTime })) }
  }
  if (offer.earlyBirdUntil)
    return { ...offer, alertMessage: info('HINT_PICKUP_TIME_ALREADY_AVAILED_CAN_AVAIL_EARLY_BIRD') }
  if (offer.pickupFrom) return { ...offer, alertMessage: info('HINT_EARLY_BIRD_ALREADY_AVAILED_CAN_AVAIL_PICKUP') }
  return warning('HINT_EXTRA_CARE_ALREADY_AVAILED')
}

export const earlyBird = (date: string, until: string): DateTimeSlot => ({
  date,
  start_time: opening,
  end_time: until,
  flag: AvailExtraHoursFlag.MORNING,
})

export const latePickup = (date: string, from: string, time: string): DateTimeSlot => ({
  date,
  start_time: from,
  end_time: time,
  flag: AvailExtraHoursFlag.AFTERNOON,
})

/** Why a child can't be picked up at a time, if so. */
export function pickupError(time: string, from: string) {
  if (time > closing) return 'ERROR_PICKUP_TIME_CANNOT_BE_AFTER_06_00_PM'
  if (time <= from) return 'ERROR_PICKUP_TIME_MUST_BE_AFTER_SCHEDULE_END_TIME'
  return undefined
}

const minutesOf = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5))

/** What slots take from a voucher: each begun hour counts. */
export const hoursFor = (slots: readonly DateTimeSlot[]) =>
  slots.reduce(
    (sum, { start_time, end_time }) => sum + Math.ceil((minutesOf(end_time) - minutesOf(start_time)) / 60),
    0,
  )

/** Whether a side of a day has been picked already. */
export const hasSlot = (slots: readonly DateTimeSlot[], date: string, flag: AvailExtraHoursFlag) =>
  slots.some(slot => slot.date === date && slot.flag === flag)

/** The days to which nothing more can be added. */
export const fullDays = (slots: readonly DateTimeSlot[]) =>
  slots.flatMap(({ date, flag }) =>
    flag === AvailExtraHoursFlag.MORNING && hasSlot(slots, date, AvailExtraHoursFlag.AFTERNOON) ? date : [],
  )
