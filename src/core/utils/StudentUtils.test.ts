import { StudentUtils } from './StudentUtils'
import { findMealMinDate } from './useMealMinDate'

test.each([
  ['2020-01-15', '2021-07-14', 'nido'],
  ['2020-01-15', '2021-07-15', 'toddler'],
  ['2020-01-15', '2023-01-15', 'primary'],
  ['2020-01-15', '2026-01-14', 'primary'],
  ['2020-01-15', '2026-01-15', 'elementary'],
  // Less than a month before the birth still counts as none.
  ['2020-01-15', '2020-01-01', 'nido'],
  ['2020-01-15', '2019-12-15', 'elementary'],
  ['2020-01-15', undefined, undefined],
  ['', '2020-01-15', undefined],
])('a child born on %s that starts on %s belongs to the stage %s', (birth, start, stage) => {
  expect(StudentUtils.getChildStage(birth, start)?.stage).toBe(stage)
})

test.each([
  ['2026-03-02T00:00:00', '2026-03-23'],
  // A Sunday ends its week.
  ['2026-03-08T23:59:59', '2026-03-23'],
  ['2026-03-09T00:00:00', '2026-03-30'],
])('on %s meals can change from %s', (now, expected) => {
  jest.useFakeTimers({ now: new Date(now) })
  expect(findMealMinDate().format('YYYY-MM-DD')).toBe(expected)
  jest.useRealTimers()
})
