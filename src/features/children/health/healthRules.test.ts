import type { HealthCategory, HealthProfile } from '@/core/api/children'
import { readRichText } from '@/core/utils/richText'
import { storedActions, toggleCategory, typedActions, withConcern } from './healthRules'

const nuts: HealthProfile = { _id: '1', name: 'Nuts', categories: ['nuts'], attachments: [] }
const asthma: HealthProfile = { _id: '2', name: 'Asthma', actions: '<p>Two puffs</p>' }

test('a changed concern keeps its place, its id and what the form doesn’t know; a new one comes last', () => {
  expect(withConcern([nuts, asthma], { _id: '1', name: 'Peanuts' })).toEqual([{ ...nuts, name: 'Peanuts' }, asthma])
  expect(withConcern([nuts], { name: 'Fever' })).toEqual([nuts, { name: 'Fever' }])
})

const categories = ['a', 'b', 'c', 'd', 'e'].map(name => ({ _id: `id of ${name}`, name }) as HealthCategory)

test.each([
  ['a first choice', [], 'b', ['b']],
  ['choices in the order of choosing', ['e', 'b'], 'a', ['e', 'b', 'a']],
  ['a choice taken back', ['e', 'b', 'a'], 'b', ['e', 'a']],
  ['the last one taken back', ['b'], 'b', []],
  ['no name whose category is gone', ['gone', 'e'], 'a', ['e', 'a']],
])('%s', (_, chosen, pressed, expected) => {
  const category = categories.find(({ name }) => name === pressed)!
  expect(toggleCategory(chosen, category, categories)).toEqual(expected)
  // Where the school places the categories makes no difference.
  expect(toggleCategory(chosen, category, categories.toReversed())).toEqual(expected)
})

test('typed actions are shown and edited again as they were typed', () => {
  const typed = 'Fever > 39 & cough:\n\n<see leaflet>, not &lt;'
  const stored = storedActions(typed)
  expect(readRichText(stored)).toEqual([typed])
  expect(typedActions(stored)).toBe(typed)
})

test('formatted actions are edited as plain lines, and keep their formatting until somebody changes them', () => {
  const list = '<ul><li>No <b>bread</b></li><li>Her own snacks</li></ul>'
  expect(typedActions(list)).toBe('No bread\nHer own snacks')
  expect(storedActions('No bread\nHer own snacks', list)).toBe(list)
  expect(storedActions('No bread', list)).toBe('No bread')
})
