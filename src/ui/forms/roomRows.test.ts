import { hasDefault, toMemberships, toRows, withDefault, withoutRoom, withRoom } from './roomRows'

const room = (name: string) => ({ _id: name, ref_id: `${name} by reference`, name, email: `${name}@oakvane.test` })
const saved = toRows([
  { ...room('acorn'), primary: true, group_membership_id: 'in acorn' },
  { ...room('beech'), group_membership_id: 'in beech' },
])
const [acorn, beech] = saved as [(typeof saved)[0], (typeof saved)[0]]

test('rooms that are taken out travel along, and leave no default behind', () => {
  const rows = withoutRoom(saved, beech)
  expect(toMemberships(rows)).toEqual([
    { _id: 'in acorn', group_id: 'acorn', primary: true },
    { _id: 'in beech', group_id: 'beech', primary: false, _destroy: true },
  ])
  expect(hasDefault(rows)).toBe(true)
  const none = withDefault(rows, 'acorn', false)
  expect(hasDefault(none)).toBe(false)
  // Nobody chose the room that comes after them as the default.
  const added = withRoom(withoutRoom(none, none[0]!), room('cedar'))
  expect(hasDefault(added)).toBe(false)
  expect(hasDefault(withDefault(added, 'cedar by reference', true))).toBe(true)
})

test('no room is there twice, by whichever id it is known', () => {
  expect(withRoom(saved, room('acorn'))).toBe(saved)
  expect(withRoom(withoutRoom(saved, beech), room('beech'))).toHaveLength(2)
  const added = withRoom(saved, room('cedar'))
  expect(withRoom(added, room('cedar'))).toBe(added)
})

test('the first room of a child is its default, and a room added by mistake leaves no trace', () => {
  const cedar = withRoom([], room('cedar'))
  const both = withRoom(cedar, room('dogwood'))
  expect(toMemberships(withoutRoom(both, both[1]!))).toEqual([{ group_id: 'cedar by reference', primary: true }])
})

test('only one room is the default', () => {
  expect(withDefault(saved, 'beech', true)).toEqual([
    { ...acorn, primary: false },
    { ...beech, primary: true },
  ])
})
