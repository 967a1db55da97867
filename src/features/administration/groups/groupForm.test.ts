import type { Group } from '@/core/api/groups'
import { haveSameMembers, type Member, toBody, toValues } from './groupForm'
import { chosenOf, type Ticks, tick } from './selection'

const child = (name: string): Member => ({ ref_id: name, name })
const record = (...names: string[]): Group => ({
  _id: 'maple',
  ref_id: 'maple',
  name: 'Maple',
  capacity: 0,
  user_ids: ['noa', 'somebody who has left'],
  teachers: [{ _id: 'noa', name: 'Noa' }],
  students: names.map(name => ({ _id: name, group_membership_id: `M${name}`, name, stage: 'nido' })),
})
const [a, b, c] = ['A', 'B', 'C'].map(child) as [Member, Member, Member]

/** What is sent when the form's children are replaced, and how it goes on. */
function send(group: Group | undefined, members: Member[], later = group) {
  const values = toValues(group)
  return toBody({ ...values, students: { ...values.students, members } }, later).group
}

test.each([
  ['one goes and another comes', [a, c], [{ _id: 'MA', child_id: 'A' }, { child_id: 'C' }, gone('B')]],
  [
    'one was taken out and put back',
    [b, a],
    [
      { _id: 'MB', child_id: 'B' },
      { _id: 'MA', child_id: 'A' },
    ],
  ],
  ['nobody is left', [], [gone('A'), gone('B')]],
])('the children of a group: %s', (_, members, expected) => {
  expect(send(record('A', 'B'), members).group_memberships_attributes).toEqual(expected)
})

function gone(id: string) {
  return { _id: `M${id}`, child_id: id, _destroy: true }
}

test('whom a colleague has added while the form was open stays in the group', () => {
  const sent = send(record('A', 'B'), [a], record('A', 'B', 'C')).group_memberships_attributes
  expect(sent).toEqual([{ _id: 'MA', child_id: 'A' }, gone('B')])
})

test('a new group and an untouched one keep what they start with', () => {
  expect(toBody(toValues()).group).toEqual({
    name: '',
    email: '',
    phone: '+41',
    capacity: '',
    user_ids: [],
    group_memberships_attributes: [],
    type: 'room',
  })
  const { capacity, user_ids, ref_id } = toBody(toValues(record('A')), record('A')).group
  expect([capacity, user_ids, ref_id]).toEqual(['0', record().user_ids, 'maple'])
  const { students } = toValues(record('A', 'B'))
  expect(haveSameMembers(students, { members: [b, a] })).toBe(true)
  expect(haveSameMembers(students, { members: [a, c] })).toBe(false)
})

test('ticks change only who is listed, and hold when the school tells of others', () => {
  const name = (members: readonly Member[], ticks: Ticks) => chosenOf(members, ticks).map(({ name }) => name)
  const [d, e] = [child('D'), child('E')]
  let ticks = tick(new Map(), [d], true)
  ticks = tick(ticks, [a, c, d, e], true)
  expect(name([a, b], ticks)).toEqual(['A', 'B', 'D', 'C', 'E'])
  ticks = tick(ticks, [a, c, e], false)
  expect(name([a, b], ticks)).toEqual(['B', 'D'])
  expect(name([a, b, e], ticks)).toEqual(['B', 'D'])
  expect(name([b, d, child('F')], tick(ticks, [e], true))).toEqual(['B', 'D', 'F', 'E'])
})
