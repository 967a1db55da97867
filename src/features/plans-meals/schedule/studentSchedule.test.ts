/*
 * Checks which additions the reducer drops when the part they hang on is chosen anew.
 */
import type { PreferredPlans } from '@/core/api/carePlans'
import { studentScheduleReducer } from './studentSchedule'

const part = (option_id: string) => ({ option_id, selected_days: ['Monday'] })
const plan: PreferredPlans = {
  mornings: part('m'),
  afternoons: part('a'),
  extended_care: { early_birds: part('b'), evenings: part('e') },
  special_days: { option_ids: ['s'] },
}

test('other mornings take everything with them, other afternoons only the evenings', () => {
  // toEqual treats keys set to undefined as absent, so the cleared parts need not be listed.
  expect(studentScheduleReducer(plan, { type: 'updateMornings', value: part('new') })).toEqual({
    mornings: part('new'),
  })
  expect(studentScheduleReducer(plan, { type: 'updateAfternoons', value: part('new') })).toEqual({
    ...plan,
    afternoons: part('new'),
    extended_care: { early_birds: part('b') },
  })
  // Evenings are a leaf: choosing them anew leaves the early birds alone.
  expect(studentScheduleReducer(plan, { type: 'updateEvenings', value: part('new') }).extended_care).toEqual({
    early_birds: part('b'),
    evenings: part('new'),
  })
})
