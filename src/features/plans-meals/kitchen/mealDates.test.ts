import { toShownDay } from './mealDates'

test.each([
  ['2027-01-06', 'daily', '2027-01-06'],
  ['2027-01-06', 'weekly', '2027-01-08'],
  ['2027-01-09', 'weekly', '2027-01-08'],
  ['2027-01-10', 'weekly', '2027-01-15'],
] as const)('%s in a %s list leads to %s', (date, period, shown) => {
  expect(toShownDay(date, period)).toBe(shown)
})
