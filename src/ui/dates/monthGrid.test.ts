import { dayjs } from '@/core/utils/dates'
import {
  dayChooser,
  findStartMonth,
  followKey,
  generateDateCellsForMonth,
  listDays,
  listYears,
  type SelectionMode,
  selectDay,
  selectWeek,
  toDay,
} from './monthGrid'

const today = '2025-02-12'

test.each([
  ['2021-02', 4, 0, 'a February that fills four weeks'],
  ['2025-06', 6, 6, 'a month that begins on a Sunday'],
  ['2025-03', 6, 5, 'a month in which the clocks change'],
])('%s has %i weeks and %i blanks before its first day: %s', (month, weeks, blanks) => {
  const cells = generateDateCellsForMonth(dayjs(month))
  expect(cells).toHaveLength(weeks)
  expect(cells.flat()).toHaveLength(weeks * 7)
  expect(cells.flat().indexOf(`${month}-01`)).toBe(blanks)
  expect(cells.flat().filter(Boolean)).toHaveLength(dayjs(month).daysInMonth())
})

test.each([
  [{}, '2025-02-12 2025-02-13 2030-01-01'],
  [{ allowPast: true }, '2020-01-01 2025-02-11 2025-02-12 2025-02-13 2030-01-01'],
  [{ minDate: dayjs('2025-02-13T18:00'), maxDate: '2025-02-13' }, '2025-02-13'],
  [{ enabledDates: [] }, ''],
  [{ enabledDates: ['2025-02-11', '2025-02-13'], disabledDates: [dayjs('2025-02-14')] }, '2025-02-13'],
  [{ disabledDates: [dayjs('2025-02-13T09:30')] }, '2025-02-12 2030-01-01'],
])('with %j one can choose %s', (rules, days) => {
  const asked = ['2020-01-01', '2025-02-11', '2025-02-12', '2025-02-13', '2030-01-01']
  expect(asked.filter(dayChooser(rules, today)).join(' ')).toBe(days)
})

test.each<[SelectionMode, string, string]>([
  ['single', '10 5', '5'],
  ['multi', '10 5 12 5', '10 12'],
  ['range', '10 5', '5'],
  ['range', '5 10', '5 10'],
  ['range', '5 5', '5 5'],
  ['range', '5 10 7', '7'],
])('in %s mode the taps %s leave %s', (mode, taps, left) => {
  const days = (text: string) => text.split(' ').map(day => `2025-02-${day.padStart(2, '0')}`)
  expect(days(taps).reduce<string[]>((selection, day) => selectDay(mode, selection, day), [])).toEqual(days(left))
})

test('days are listed over the change of the clocks, and none up to what is no day', () => {
  expect(listDays('2026-03-28', '2026-03-30')).toEqual(['2026-03-28', '2026-03-29', '2026-03-30'])
  expect(listDays('2026-10-24', '2026-10-26')).toHaveLength(3)
  expect(listDays('2026-12-24', 'soon')).toEqual([])
})

test('a later week stretches the range, and any other starts it anew', () => {
  const first = selectWeek(undefined, '2025-02-05')
  expect(first.map(end => end.format('YYYY-MM-DD HH:mm:ss.SSS'))).toEqual([
    '2025-02-03 00:00:00.000',
    '2025-02-09 23:59:59.999',
  ])
  const stretched = selectWeek(first, '2025-02-23')
  expect(stretched.map(toDay)).toEqual(['2025-02-03', '2025-02-23'])
  expect(selectWeek(stretched, '2025-02-17').map(toDay)).toEqual(['2025-02-17', '2025-02-23'])
})

test.each([
  ['ArrowLeft', '2025-03-01', '2025-02-28'],
  ['ArrowDown', '2025-03-28', '2025-04-04'],
  ['PageDown', '2025-01-31', '2025-02-28'],
  ['Home', '2025-03-01', '2025-03-01'],
  ['Home', '2025-03-09', '2025-03-03'],
  ['End', '2025-03-31', '2025-03-31'],
  ['x', '2025-03-31', undefined],
])('%s leads from %s to %s', (key, from, to) => {
  expect(followKey(key, from)).toBe(to)
})

test('keys lead no further than to the first and the last day', () => {
  const rules = { minDate: '2025-02-25', maxDate: dayjs('2025-04-10') }
  expect(followKey('PageUp', '2025-03-20', rules)).toBe('2025-02-25')
  expect(followKey('ArrowDown', '2025-04-09', rules)).toBe('2025-04-10')
})

test('the calendar begins at the earliest date, before any that is selected', () => {
  expect(toDay(findStartMonth('2025-03-10', ['2025-05-05'], ['2025-04-04']))).toBe('2025-03-01')
  expect(toDay(findStartMonth(undefined, [], ['2025-04-04']))).toBe('2025-04-01')
})

test('a menu of years keeps to its bounds, as far as they are among its years', () => {
  const now = dayjs().year()
  expect(listYears(now - 1, now + 1)).toEqual([now + 1, now, now - 1])
  expect(listYears()).toHaveLength(104)
  expect(listYears(1800, now + 50)).toEqual(listYears())
})
