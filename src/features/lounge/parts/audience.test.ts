import { audienceOf, isNarrowedByChoice, type Place } from './audience'

test.each<[string, Place, number, string | undefined, boolean]>([
  ['photos', { category: 'photos' }, 0, 'all families and staff', true],
  ['an album for some', { category: 'photos' }, 2, 'the 2 people chosen and the staff', true],
  ['a paper for one', { category: 'information' }, 1, 'the one person chosen and the staff', true],
  ['a room', { category: 'rooms', group: { _id: 'elm' } }, 0, 'the families and staff of the room', false],
  [
    'an album of a room, for others, too',
    { category: 'rooms', group: { _id: 'elm' } },
    1,
    'the one person chosen, and the families and staff of the room',
    false,
  ],
  ['the papers of a family', { category: 'documents' }, 0, 'the family and the office', false],
  ['the handbook', { category: 'faq' }, 0, 'everybody, with an account or without', false],
  [
    'an open album',
    { category: 'photos', stakeholder: { viewers: ['admins', 'public'] } },
    3,
    'everybody, with an account or without',
    false,
  ],
  ['what the school has beside all these', { category: 'newsletters' }, 0, undefined, false],
])('%s: who sees it, and whether choosing people shuts others out', (_, place, chosen, audience, isNarrowed) => {
  expect(audienceOf(place, chosen)).toBe(audience)
  expect(isNarrowedByChoice(place)).toBe(isNarrowed)
})
