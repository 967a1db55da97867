import type { AttendanceListFilter } from '@/core/api/attendance'
import { TimePeriods } from '@/core/enums/attendance'
import {
  attendanceParams,
  changedFilters,
  exportAddress,
  startingFilters,
  virtualAttendanceParams,
} from './attendanceList'

const listOf = (change: Partial<AttendanceListFilter>) => ({
  page: 2,
  query: 'Müller & Söhne',
  per_page: 10,
  filter: { ...startingFilters('2026-03-02'), ...change },
})

test.each<[string, Partial<AttendanceListFilter>, object]>([
  ['early birds alone', { extended_care: ['early_birds'] }, { extended_care: ['early_birds'] }],
  [
    'evenings, with the weekday of the day shown',
    { extended_care: ['evenings'], date: '2026-03-04' },
    { extended_care: ['evenings', 'wednesday', 'special_days'] },
  ],
  [
    'nobody by their care in a week',
    { extended_care: ['evenings'], period: TimePeriods.WEEKLY },
    { extended_care: null },
  ],
  ['sign-ins', { attendance_type: ['sign_in'] }, { attendance_type: ['sign_in'], signed_in: true }],
  ['both', { attendance_type: ['sign_in', 'sign_out'] }, { signed_in: true, signed_out: true }],
])('the list is asked for %s', (_, change, expected) => {
  expect(attendanceParams(listOf(change)).filter).toMatchObject(expected)
})

test('nothing is asked for that nobody chose', () => {
  expect(attendanceParams(listOf({})).filter).toEqual(startingFilters('2026-03-02'))
})

test('a week to come begins on its Monday', () => {
  const list = { page: 2, per_page: 10, query: '' }
  expect(virtualAttendanceParams(listOf({ date: '2026-03-08' }))).toEqual({ ...list, start_date: '2026-03-08' })
  expect(virtualAttendanceParams(listOf({ date: '2026-03-08', period: 'weekly' }))).toEqual({
    ...list,
    start_date: '2026-03-02',
    end_date: '2026-03-08',
  })
})

test.each([
  ['this week', '2026-03-06', '2026-03-04'],
  ['the next one', '2026-03-09', '2026-03-09'],
  ['the last one', '2026-02-27', '2026-02-27'],
])('%s is looked at from the right day', (_, date, expected) => {
  const { filter } = listOf({ date })
  expect(changedFilters(filter, { period: 'weekly' }, '2026-03-04').date).toBe(expected)
  expect(changedFilters(filter, {}, '2026-03-04').date).toBe(date)
})

test('the file is asked for like the list, and by its month', () => {
  const address = new URL(exportAddress('https://school.test/api/v1', listOf({ extended_care: ['evenings'] })))
  expect(address.pathname).toBe('/api/v1/attendance/export_to_csv')
  const { filter, ...params } = Object.fromEntries(address.searchParams)
  expect(Object.entries(params).join(' ')).toBe(
    'page,2 query,Müller & Söhne per_page,10 sort_by,{"hours_attended":null} month,march year,2026',
  )
  expect(JSON.parse(filter!).extended_care).toEqual(['evenings', 'monday', 'special_days'])
})
