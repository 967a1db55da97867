import { isLongTerm, listOrderedDays } from './mealDays'

const weeks = (start_date: string, end_date: string) =>
  ({ subscription_type: 'short_term_subscription', start_date, end_date }) as const
const endless = { subscription_type: 'long_term_subscription', start_date: '2027-01-04' } as const

test('whole weeks around each order are ordered, weekends included', () => {
  const days = listOrderedDays([weeks('2027-01-06', '2027-01-08'), weeks('2027-01-25', '2027-02-07')])!
  expect([days.length, days[0], days[6], days[7], days.at(-1)]).toEqual([
    21,
    '2027-01-04',
    '2027-01-10',
    '2027-01-25',
    '2027-02-07',
  ])
})

test('the first order tells whether lunches go on without an end; without any there is no day', () => {
  expect(listOrderedDays([endless, weeks('2027-01-25', '2027-02-07')])).toBeUndefined()
  expect(listOrderedDays([weeks('2027-01-25', '2027-01-31'), endless])).toHaveLength(14)
  expect(isLongTerm([])).toBe(false)
  expect(listOrderedDays([])).toEqual([])
})
