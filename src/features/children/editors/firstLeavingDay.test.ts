import { findFirstLeavingDay } from './firstLeavingDay'

beforeAll(() => jest.useFakeTimers({ now: new Date('2026-12-23T15:00:00') }))
afterAll(() => jest.useRealTimers())

test.each([
  ['2025-08-01', '2026-12-24'],
  ['2026-12-23', '2026-12-24'],
  ['2026-12-24', '2026-12-25'],
  ['2027-03-01', '2027-03-02'],
  [undefined, '2026-12-24'],
])('a child who starts on %s can leave from %s on', (start, first) => {
  expect(findFirstLeavingDay(start)).toBe(first)
})
