import type { AgeGroup } from '@/core/api/children'
import { priceOfExtraDays } from './extraDayRules'

test.each([
  ['small', 3, 480],
  ['small', 0, 0],
  ['big', 3, 0],
  ['unknown', 3, 0],
  [undefined, 3, 0],
])('a child of the age group %s pays for %d extra days %d CHF', (ageGroupId, days, price) => {
  const stages = [
    { _id: 'big', name: 'primary' },
    { _id: 'small', name: 'Nido' },
  ] as unknown as AgeGroup[]
  expect(priceOfExtraDays(stages, ageGroupId, days)).toBe(price)
})
