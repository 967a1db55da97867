import { AvailExtraHoursFlag } from '@/core/enums/store'
import { fullDays, hoursFor, pickupError, processScheduleTiming } from './scheduleTiming'

const { MORNING, AFTERNOON } = AvailExtraHoursFlag

test.each([
  [undefined, 'ERROR_NO_SCHEDULE_FOR_SELECTED_DATE', undefined, undefined],
  [['08:30', '16:00'], 'The schedule end time on this day is 4:00pm', '08:30', '16:00'],
  [[' ', '16:00'], 'HINT_EARLY_BIRD_ALREADY_AVAILED_CAN_AVAIL_PICKUP', undefined, '16:00'],
  [['08:30', undefined], 'HINT_PICKUP_TIME_ALREADY_AVAILED_CAN_AVAIL_EARLY_BIRD', '08:30', undefined],
  [['', ''], 'HINT_BOTH_EXTRA_CARE_OPTIONS_ALREADY_AVAILED', undefined, undefined],
  // Whoever is there as long as the school is open needs nothing more.
  [['07:30', '18:00'], 'The schedule end time on this day is 6:00pm', undefined, undefined],
  [['07:00', ''], 'HINT_EXTRA_CARE_ALREADY_AVAILED', undefined, undefined],
])('a day with the times %j is told as "%s"', (times, message, earlyBirdUntil, pickupFrom) => {
  const offer = processScheduleTiming(times && { start_time: times[0], end_time: times[1] })
  expect([offer.alertMessage.message, offer.earlyBirdUntil, offer.pickupFrom]).toEqual([
    message,
    earlyBirdUntil,
    pickupFrom,
  ])
})

test.each([
  ['16:00', 'ERROR_PICKUP_TIME_MUST_BE_AFTER_SCHEDULE_END_TIME'],
  ['16:01', undefined],
  ['18:00', undefined],
  ['18:01', 'ERROR_PICKUP_TIME_CANNOT_BE_AFTER_06_00_PM'],
])('a child that stays until 16:00 is picked up at %s: %s', (time, error) => {
  expect(pickupError(time, '16:00')).toBe(error)
})

test('each begun hour of a slot is taken from the voucher', () => {
  const slot = (start_time: string, end_time: string) => ({ date: '2026-03-05', start_time, end_time })
  expect(hoursFor([slot('07:30', '08:30'), slot('16:00', '17:01'), slot('12:00', '12:15')])).toBe(4)
})

test('a day is full once both of its sides have been picked', () => {
  const slot = (date: string, flag: AvailExtraHoursFlag) => ({ date, flag, start_time: '', end_time: '' })
  const slots = [slot('2026-03-05', AFTERNOON), slot('2026-03-06', MORNING), slot('2026-03-05', MORNING)]
  expect(fullDays(slots)).toEqual(['2026-03-05'])
})
