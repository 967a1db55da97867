import type { Attendance } from '@/core/api/attendance'
import { pickDayChipTheme, signBoxes, stayedForAfternoon, timelineOf } from './dayRules'

const today = '2026-03-04'
const day = (facts: Partial<Attendance>) => ({ date: today, ...facts }) as Attendance

/** Times as "08:30-12:00"; whoever is still there has no second one. */
const stays = (...times: string[]): Attendance['transactions'] =>
  times.map(time => {
    const [sign_in_time, sign_out_time] = time.split('-')
    return { entry_data: { sign_in_time }, ...(sign_out_time && { exit_data: { sign_out_time } }) }
  })

test.each([
  ['is expected', {}, ['free', 'locked']],
  ['should be here', { failed_sign_in: true }, ['free missing', 'locked']],
  ['is in', { signed_in: true }, ['ticked locked', 'free']],
  ['should have left', { signed_in: true, failed_sign_out: true }, ['ticked locked', 'free missing']],
  ['has left', { signed_in: true, signed_out: true, failed_sign_in: true }, ['free', 'ticked locked']],
  ['comes tomorrow', { date: '2026-03-05' }, ['locked', 'locked']],
  ['was in yesterday', { date: '2026-03-03', signed_in: true }, ['ticked locked', 'free']],
])('whoever %s can be signed accordingly', (_, facts, expected) => {
  const { signIn, signOut } = signBoxes(day(facts), today)
  const told = [signIn, signOut].map(({ isChecked, isDisabled, isMissing }) =>
    [isChecked && 'ticked', isDisabled ? 'locked' : 'free', isMissing && 'missing'].filter(Boolean).join(' '),
  )
  expect(told).toEqual(expected)
})

test.each<[string, Partial<Attendance>, string, string]>([
  ['on leave, whatever else happened', { leave: {}, signed_in: true }, 'error.200', 'error.200'],
  ['over', { signed_in: true, signed_out: true }, 'success.200', 'success.200'],
  ['under way', { signed_in: true }, 'white', 'success.500'],
  ['without a sign-in', { leave: null }, 'white', 'gray.200'],
])('a day %s has its own colours', (_, facts, bgColor, borderColor) => {
  expect(pickDayChipTheme(day(facts))).toEqual({ bgColor, borderColor })
})

test.each([
  [stays('08:00:00-11:00:59'), false],
  [stays('08:00:00-11:01:00'), true],
  [stays('08:00:00-15:00:00', '16:00:00'), false],
  [undefined, false],
])('an afternoon counts once the last stay has ended in it', (transactions, expected) => {
  expect(stayedForAfternoon(day({ transactions }))).toBe(expected)
})

const nineHours = { actual_sign_in_time: '08:00:00', actual_sign_out_time: '17:00:00' }

test.each<[string, Partial<Attendance>, string[]]>([
  ['nobody came', nineHours, []],
  ['half of the day', { ...nineHours, transactions: stays('08:00:00-12:30:00') }, ['in 0 50']],
  [
    'two stays',
    { ...nineHours, transactions: stays('08:00-10:00', '11:00-17:00') },
    ['in 0 22.2', 'out 22.2 11.1', 'in 33.3 66.7'],
  ],
  ['still there, without agreed times', { actual_sign_in_time: 'N/A', transactions: stays('13:00:00') }, ['in 50 50']],
  ['before the agreed time', { ...nineHours, transactions: stays('07:06:00-08:00:00') }, ['in -10 10']],
  [
    'agreed times that leave no day',
    { actual_sign_in_time: '18:00:00', actual_sign_out_time: '08:00:00', transactions: stays('09:00:00-10:00:00') },
    ['in 10 10'],
  ],
  ['still there, having come late in the evening', { transactions: stays('19:00:00') }, ['in 110 0']],
])('the timeline of a day: %s', (_, facts, expected) => {
  const round = (share: number) => Math.round(share * 10) / 10
  const told = timelineOf(day(facts)).map(
    ({ isStay, x, width }) => `${isStay ? 'in' : 'out'} ${round(x)} ${round(width)}`,
  )
  expect(told).toEqual(expected)
})
