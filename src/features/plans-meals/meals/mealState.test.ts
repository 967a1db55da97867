import { readMealState } from './mealState'

const order = (active: boolean, subscription_type: 'long_term_subscription' | 'short_term_subscription') => ({
  active,
  subscription_type,
  start_date: '2027-01-04',
})
const endless = order(true, 'long_term_subscription')
const weeks = order(true, 'short_term_subscription')
const stopped = order(false, 'short_term_subscription')

test.each([
  ['nothing ordered', [], 'veg', 'QUEST_NO_MEAL_SUBS', false, false, true],
  ['a first order that was stopped, before others', [stopped, weeks], 'veg', 'QUEST_NO_MEAL_SUBS', false, false, true],
  ['nothing ordered, no diet', [], '', 'HINT_NOT_CHOSEN_DIET_TYPE', false, false, false],
  ['nothing ordered, a diet of old', [], 'vegan', 'HINT_NOT_CHOSEN_DIET_TYPE', false, false, false],
  ['until further notice', [endless], 'veg', 'HINT_LONG_TERM_MEAL_SUBS', true, false, true],
  ['until further notice, no diet', [endless], undefined, 'HINT_NOT_CHOSEN_DIET_TYPE', true, false, false],
  ['some weeks', [weeks, endless], undefined, undefined, true, true, false],
] as const)('%s', (_, orders, diet, hint, isSubscribed, isForWeeks, maySubscribe) => {
  const state = readMealState([...orders], diet)
  expect({ ...state, hint: state.hint?.textKey }).toEqual({ hint, isSubscribed, isForWeeks, maySubscribe })
})

test('an order until further notice tells since when it holds, also when that has passed', () => {
  expect(readMealState([endless], 'veg').hint).toHaveProperty('params', { date: '4th Jan, 2027' })
})
