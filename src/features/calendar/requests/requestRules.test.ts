import type { EventType } from '@/core/api/events'
import type { StudentStage } from '@/core/enums/students'
import { childrenToChoose, requestAt, startRequest, typesToRequest } from './requestRules'

const type = (name: string, rest: Partial<EventType> = {}): EventType => ({ _id: name, name, ...rest })
const types = [
  type('Holidays', { general_event: true }),
  type('Chat', { reference_name: 'let_chat' }),
  type('Guest', { reference_name: 'be_our_guest' }),
  type('Work', { reference_name: 'watch_me_work' }),
  type('Birthday'),
]
const child = (stage?: string) => ({ basic_profile: { first_name: 'Mia', stage: stage as StudentStage } })

test.each([
  ['only toddlers', ['nido', 'toddler'], 'Chat Birthday'],
  ['a child at school, too', ['toddler', 'primary'], 'Chat Guest Work Birthday'],
  ['children who are on their way', undefined, 'Chat Birthday'],
])('a family with %s is offered what suits them', (_, stages, offered) => {
  const names = typesToRequest(types, stages?.map(child)).map(({ name }) => name)
  expect(names.join(' ')).toBe(offered)
})

test.each([
  ['be_our_guest', ['elementary', undefined]],
  ['let_chat', ['toddler', 'elementary', undefined]],
  [undefined, ['toddler', 'elementary', undefined]],
])('for %s these stages can be chosen: %s', (referenceName, stages) => {
  const children = ['toddler', 'elementary', undefined].map(child)
  expect(childrenToChoose(children, referenceName).map(({ basic_profile }) => basic_profile.stage)).toEqual(stages)
})

test('a description reaches the form as it was written', () => {
  const description = 'Drop-off (8:00) & coffee, 100 % fun'
  const { searchParams } = new URL(requestAt(type('Guest', { description })), 'http://app')
  expect(searchParams.get('eventTypeDescrip')).not.toContain(')')
  expect(startRequest(Object.fromEntries(searchParams), true)).toMatchObject({
    id: 'Guest',
    name: 'Guest',
    description,
  })
})
