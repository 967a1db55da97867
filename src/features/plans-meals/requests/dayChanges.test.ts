import { buildDaysText, requestedDays } from './dayChanges'

const request = {
  current_plan: { mornings: { selected_days: ['Monday', 'Wednesday', 'Thursday', 'Friday'] }, total_cost: 760 },
  changes_requested: {
    mornings: { added: ['Tuesday'], removed: ['Monday'] },
    afternoons: { added: ['Friday'] },
    evenings: { removed: [] },
  },
}
const written = (part: Parameters<typeof requestedDays>[1], from = request as Parameters<typeof requestedDays>[0]) => {
  const { count, days, isShown } = requestedDays(from, part)
  const marks = { added: '+', removed: '-' }
  return isShown && `${count}: ${days.map(({ day, change }) => (change ? marks[change] : '') + day).join(' ')}`
}

test('a request shows which days come and go, in the order of the week', () => {
  expect(written('mornings')).toBe('4: -Mon +Tue Wed Thu Fri')
  expect(written('afternoons')).toBe('1: +Fri')
  expect(written('evenings')).toBe(false)
  // A part that isn't named stays, and a child may have had no plan.
  expect(written('mornings', { ...request, changes_requested: {} })).toBe('4: Mon Wed Thu Fri')
  expect(written('afternoons', { changes_requested: request.changes_requested })).toBe('1: +Fri')
  expect(buildDaysText(['Monday', 'friday'])).toBe('Mon, Fri')
})
