import { mergeChanges } from './mergeChanges'

const camp = { title: 'Forest', price: 80, room: { name: 'Acorn', floor: 1 } }
const [mia, noah, lea] = ['Mia', 'Noah', 'Lea'].map(name => ({ _id: name, name }))

test.each<[string, unknown, unknown, unknown, unknown]>([
  ['another part', camp, { ...camp, title: 'Woods' }, { ...camp, price: 90 }, { ...camp, title: 'Woods', price: 90 }],
  ['the same part', 'Forest', 'Woods', 'Trees', 'Woods'],
  [
    'a part of a part',
    { room: camp.room },
    { room: { ...camp.room, floor: 2 } },
    { room: { ...camp.room, name: 'Beech' } },
    { room: { name: 'Beech', floor: 2 } },
  ],
  [
    'what was emptied here',
    { title: 'Forest', price: 80 },
    { title: '', price: 80 },
    { title: 'Forest', price: 90 },
    { title: '', price: 90 },
  ],
  ['what has nothing in it either way', { note: undefined }, { note: '' }, { note: 'Boots' }, { note: 'Boots' }],
  ['ids that came and went', ['a', 'b', 'c'], ['a', 'c', 'd'], ['b', 'c', 'e'], ['c', 'e', 'd']],
  ['people who came and went', [mia, noah], [mia, noah, lea], [noah], [noah, lea]],
  [
    'one entry on both sides',
    [mia],
    [{ ...mia, age: 4 }],
    [{ ...mia, name: 'Mia B.' }],
    [{ _id: 'Mia', name: 'Mia B.', age: 4 }],
  ],
  [
    'an entry that the school has got from here, though its answer was lost',
    [mia],
    [mia, { creation_id: 'noah', name: 'Noah B.' }, { name: 'Lea' }, { name: 'Tim' }],
    [mia, { ...noah, creation_id: 'noah' }, lea],
    [mia, { ...noah, creation_id: 'noah', name: 'Noah B.' }, lea, { name: 'Tim' }],
  ],
  [
    'what was taken out of such an entry since, also where the school tells only its own id',
    [mia],
    [mia, { creation_id: 'noah', name: 'Noah', days: ['Tue'], note: '' }, { creation_id: 'lea', name: 'Lea' }],
    [mia, { ...noah, creation_id: 'noah', days: ['Mon', 'Tue'], note: 'Bees' }, lea],
    [mia, { ...noah, creation_id: 'noah', days: ['Tue'], note: '' }, { ...lea, creation_id: 'lea' }],
  ],
  ['an entry that has gone and was changed here', [mia, noah], [{ ...mia, age: 4 }, noah], [noah], [noah]],
  [
    'an address that nothing names',
    [{ street: 'Seeweg', city: 'Bern' }],
    [{ street: 'Seeweg', city: 'Zug' }],
    [{ street: 'Talweg', city: 'Bern' }],
    [{ street: 'Talweg', city: 'Zug' }],
  ],
  [
    'options that nothing names',
    [{ text: 'Yes' }],
    [{ text: 'Yes!' }],
    [{ text: 'Yes' }, { text: 'No' }],
    [{ text: 'Yes!' }],
  ],
])('what two people change: %s', (_, before, own, now, merged) => {
  expect(mergeChanges(before, own, now)).toEqual(merged)
})

test('a list that nobody else has changed stays in its new order', () => {
  expect(mergeChanges([mia, noah], [noah, mia], [mia, noah])).toEqual([noah, mia])
})
