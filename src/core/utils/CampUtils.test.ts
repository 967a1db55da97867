/*
 * Checks the order, range and status of camp days, with the clock set to fixed times for the
 * status.
 */
import { CampUtils } from './CampUtils'

test('the days of a camp come in order, whatever their order in the list', () => {
  const dates = ['2026-07-12', '2026-07-08', '2026-07-10']
  expect(CampUtils.getSortedDates(dates)).toEqual({
    sortedDates: ['2026-07-08', '2026-07-10', '2026-07-12'],
    dateRange: 'Jul 8 - Jul 12, 2026',
  })
  // Sorting must leave the caller's list as it was.
  expect(dates[0]).toBe('2026-07-12')
  expect(CampUtils.getSortedDates([]).dateRange).toBe('')
})

// The first and the last minute of a day must give the same status. Seen from 1 July, 8 July is 7
// days ahead and 3 July is 2, the upper limits of their classes.
describe.each(['2026-07-01T00:00', '2026-07-01T23:59'])('at %s', now => {
  beforeEach(() => jest.useFakeTimers({ now: new Date(now) }))
  afterEach(() => jest.useRealTimers())

  test.each([
    ['upcoming', []],
    ['upcoming', ['2026-07-10', '2026-07-09']],
    ['upcoming_week', ['2026-07-08']],
    ['upcoming_week', ['2026-07-04']],
    ['upcoming_soon', ['2026-07-03']],
    ['upcoming_soon', ['2026-07-02', '2026-07-01']],
    ['started', ['2026-07-02', '2026-06-28']],
    ['started', ['2026-06-30', '2026-07-01']],
    ['completed', ['2026-06-30', '2026-06-28']],
  ])('a camp is %s on %j', (status, dates) => {
    expect(CampUtils.getCampStatus(dates)).toBe(status)
  })
})
