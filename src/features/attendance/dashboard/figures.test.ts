import type { StudentCumulativeStats } from '@/core/api/attendance'
import { countLeaveDays } from '@/features/attendance/leaves/leaveDays'
import { groupFilterText } from '@/ui/lists/groupFilter'
import { shareChildren, slicePath } from './overviewRules'

const stats = (toddler: number, primary: number, incoming_students: number): StudentCumulativeStats => ({
  total: toddler + primary,
  incoming_students,
  stages: { toddler, primary },
})

test.each([
  [
    stats(20, 10, 10),
    ['M50 50L50 0A50 50 0 0 1 50 100Z', 'M50 50L50 100A50 50 0 0 1 0 50Z', 'M50 50L0 50A50 50 0 0 1 50 0Z'],
  ],
  [
    stats(10, 30, 0),
    ['M50 50L50 0A50 50 0 0 1 100 50Z', 'M50 50L100 50A50 50 0 1 1 50 0Z', 'M50 50L50 0A50 50 0 0 1 50 0Z'],
  ],
])('the slices follow one another clockwise from the top', (given, slices) => {
  expect(shareChildren(['toddler', 'primary'], given).map(slicePath)).toEqual(slices)
})

test('a school of one stage is a whole disc, and one without children none', () => {
  const [toddler] = shareChildren(['toddler', 'primary'], stats(7, 0, 0))
  expect(slicePath(toddler!)).toBe('M50 0A50 50 0 1 1 50 100A50 50 0 1 1 50 0Z')
  expect(shareChildren(['toddler'], stats(0, 0, 0)).map(({ to }) => to)).toEqual([0, 0])
  expect(shareChildren([])).toEqual([{ name: 'incoming_students', count: 0, from: 0, to: 0 }])
})

const groups = ['Acorn', 'Beech', 'Cedar', 'Elm', 'Fir'].map(name => ({ name, ref_id: name[0]! }))

test.each([
  ['', 'All Group'],
  ['C', 'Cedar'],
  ['CA', 'Acorn & Cedar'],
  ['FAC', 'Acorn & 2 more'],
  ['ABCE', 'Acorn & 3 more'],
  ['XY', 'All Group'],
])('the groups %p read %p', (ids, text) => {
  expect(groupFilterText(groups, [...ids])).toBe(text)
})

test.each([
  ['2026-05-06', '2026-05-06', 1],
  ['2026-05-06', '2026-05-08', 3],
  // The clocks change in between.
  ['2026-03-28', '2026-03-30', 3],
  ['2026-10-24', '2026-10-26', 3],
])('a leave from %s to %s takes %i days', (start_date, end_date, days) => {
  expect(countLeaveDays({ start_date, end_date })).toBe(days)
})
