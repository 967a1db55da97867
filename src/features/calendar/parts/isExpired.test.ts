import { isExpired } from './isExpired'

test.each([
  ['2026-12-30', true],
  ['2026-12-31', false],
  ['2027-01-01', false],
  [undefined, false],
])('on 31 December an event that ends on %s is expired: %s', (end_date, expired) => {
  expect(isExpired({ end_date }, '2026-12-31')).toBe(expired)
})
