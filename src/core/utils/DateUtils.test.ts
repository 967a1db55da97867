import { DateUtils } from './DateUtils'

const monday = '2025-02-03'
const sunday = '2025-02-09'

test('dates and times as people read them', () => {
  expect([
    DateUtils.formatShortDate(monday),
    DateUtils.formatLongDate(monday),
    DateUtils.formatLongDateWithoutDay('2025-02-21'),
    DateUtils.formatDate('2025-02-03T23:30:00-11:00'),
    DateUtils.formatMonthYear(monday),
    DateUtils.formatToDay(sunday),
    DateUtils.formatToDotDate(monday),
  ]).toEqual([
    'Mon 3rd Feb, 2025',
    'Monday February 3rd, 2025',
    'February 21st, 2025',
    '3rd Feb, 2025',
    'February 2025',
    'Sunday',
    '03.02.2025',
  ])
  expect(DateUtils.formatDate(new Date(2025, 1, 3))).toBe('3rd Feb, 2025')
  expect(['00:15', '09:05', '12:00', '13:30'].map(DateUtils.formatTime)).toEqual([
    '12:15am',
    '9:05am',
    '12:00pm',
    '1:30pm',
  ])
  expect(['09:05:59', 'N/A', '', undefined].map(time => DateUtils.formatTime(time))).toEqual(['9:05am', '-', '-', '-'])
  expect(DateUtils.formatTimeRange('09:00', '17:30')).toBe('9:00am - 5:30pm')
  expect(DateUtils.format12HourTime('00:15')).toBe('12:15 AM')
  expect(DateUtils.addOneHourTime('23:30')).toBe('12:30 AM')
  expect(['9:05 pm', '12:10 am'].map(DateUtils.format24HourTime)).toEqual(['21:05', '00:10'])
})

test('a record without the date that it should have shows none', () => {
  const nothing = undefined as unknown as string
  const { formatShortDate, formatDate, formatTime, toTimeFormat, fromNow } = DateUtils
  const shown = [formatShortDate(nothing), formatDate(nothing), fromNow(nothing), formatTime()]
  expect([...shown, formatTime(toTimeFormat(nothing))]).toEqual(['-', '-', '-', '-', '-'])
})

test('ranges name the year once, and the month once within a week', () => {
  expect(DateUtils.formatDateRange(monday, '2025-02-03T18:00')).toBe('Feb 3, 2025')
  expect(DateUtils.formatDateRange('2025-12-30', '2026-01-02')).toBe('Dec 30 - Jan 2, 2026')
  expect(DateUtils.formatDateTimeRange(monday, monday, '09:00', '17:30')).toBe('Feb 3, 2025 | 09:00 AM - 05:30 PM')
  expect([monday, sunday, '2025-02-02', '2026-01-01'].map(DateUtils.formatDateRangeWithWeek)).toEqual([
    '3-9 Feb 2025',
    '3-9 Feb 2025',
    '27 Jan - 2 Feb 2025',
    '29 Dec - 4 Jan 2026',
  ])
})

test('dates and times as they travel', () => {
  expect(DateUtils.getStartAndEndDateOfWeek(sunday, false)).toEqual({ start_date: monday, end_date: sunday })
  expect(DateUtils.getStartAndEndDateOfWeek(sunday, true)).toEqual({ start_date: sunday })
  expect(DateUtils.serializeTime(9, 5)).toBe('09:05')
  expect(DateUtils.combineDateAndTime(monday, '14:30')).toBe('2025-02-03T14:30:00')
})

test('the time of a timestamp is that of the device, or as written when its offset is not read', () => {
  const instant = new Date(2025, 1, 3, 9, 5).toISOString()
  expect(DateUtils.toTimeFormat(instant)).toBe('09:05')
  expect(DateUtils.toTimeFormat('2025-02-03T08:05:00')).toBe('08:05')
  expect(DateUtils.toTimeFormat('2025-02-03T08:05:00-11:00', 'YYYY-MM-DDTHH:mm:ss')).toBe('08:05')
})

test.each([
  ['08:00', '09:30', 1.5],
  ['08:00', '09:20', 1.3],
  ['22:00', '06:00:00', 8],
  ['08:00', '08:00', 0],
])('from %s to %s it takes %d hours', (start, end, hours) => {
  expect(DateUtils.getTimeDifference(start, end)).toBe(hours)
})

describe('on 15 May 2025', () => {
  beforeEach(() => jest.useFakeTimers({ now: new Date(2025, 4, 15, 12) }))
  afterEach(() => jest.useRealTimers())

  test.each([
    ['2025-05-16', 'Unborn'],
    ['2025-05-15', 'Less than a month'],
    ['2025-05-01', 'Less than a month'],
    ['2024-12-15', '5 months'],
    ['2024-05-25', '1 year'],
    ['2024-05-15', '1 year'],
    ['2024-04-15', '1 year, 1 month'],
    ['2023-05-25', '2 years'],
    ['2023-02-15', '2 years, 3 months'],
    ['2015-05-15', '10 years'],
  ])('who was born on %s is %s old', (birthDate, age) => {
    expect(DateUtils.formatToAge(birthDate)).toBe(age)
  })

  test('distances from now', () => {
    expect(DateUtils.fromNow(new Date())).toBe('A few seconds')
    expect(DateUtils.fromNow('2024-05-15')).toBe('1 year')
    expect(DateUtils.fromNow('2025-05-15T11:55', false)).toBe('5 minutes ago')
    expect(DateUtils.fromNow('2025-05-17T12:00', false)).toBe('in 2 days')
  })
})
