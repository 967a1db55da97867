import type { Event, EventRsvpQuestion } from '@/core/api/events'
import { actionsIn, answersTo, canBeAnswered, ownPartIn, type RsvpValue, stillOffered } from './ownPart'

const user = { _id: 'mara', email: 'mara@oakvane.test', children: [{ _id: 'lena', name: 'Lena' }] }
const event: Event = { _id: '1', ref_id: '1', name: 'Circus', state: 'approved', created_at: '' }
const requester_profile = { id: 'mara', name: 'Mara', email: user.email }
const byTobias = {
  requester_profile: { id: 'tobias', name: 'Tobias', email: '', child_profile: { _id: 'lena', name: 'Lena' } },
}
const booked = (state: 'accepted' | 'rejected') => ({ booking_details: [{ _id: 'b', user_id: 'mara', state }] })

test.each<[string, Partial<Event>, string]>([
  ['an invitation', {}, 'take part'],
  ['one that was declined', booked('rejected'), 'take part'],
  ['one that was accepted', booked('accepted'), 'decline'],
  ['an own request', { requester_profile, state: 'requested' }, 'change the request'],
  ['an own request to which one is invited, too', { requester_profile, ...booked('accepted') }, 'none'],
  ['an approved request that costs something', { requester_profile, payment_required: true }, 'pay'],
  [
    'a proposal that costs something',
    { requester_profile, payment_required: true, state: 'rescheduled' },
    'answer the proposal',
  ],
  ['a proposal for an own request', { requester_profile, state: 'rescheduled' }, 'answer the proposal'],
  ['a proposal to others', { state: 'rescheduled' }, 'answer the proposal'],
  ['an open request of the child’s other parent', { ...byTobias, state: 'requested' }, 'none'],
  ['a proposal to the child’s other parent', { ...byTobias, state: 'rescheduled' }, 'none'],
  ['what the school has agreed with the child’s other parent', byTobias, 'take part'],
  ['one that was accepted and then cancelled', { ...booked('accepted'), state: 'canceled' }, 'none'],
  ['a public holiday', { reference_name: 'public_holiday', state: 'rescheduled' }, 'none'],
])('what can be done about %s', (_, known, actions) => {
  const shown = { ...event, ...known }
  expect(actionsIn(shown, ownPartIn(shown, user))).toBe(actions)
})

test('an event is to be paid until the own payment has arrived, whatever others have paid', () => {
  const isDue = (known: Partial<Event>) => ownPartIn({ ...event, ...known }, user).isPaymentDue
  const payment = (_id: string) => ({ _id, name: '', payment_status: 'paid' as const })
  expect([
    isDue({}),
    isDue({ payment_required: true }),
    isDue({ payment_required: true, parents: [payment('jonas')] }),
    isDue({ payment_required: true, parents: [payment('mara')] }),
  ]).toEqual([false, true, true, false])
})

test('answers travel in the order of the questions, without those that are no longer asked', () => {
  const questions = {
    gone: { content: 'Yes' },
    b: { content: '', selected_options: ['Cake', 'Bread'] },
    a: { content: 'Hans' },
  }
  expect(answersTo([{ _id: 'a' }, { _id: 'b' }], { questions })).toEqual([
    { question_id: 'a', content: 'Hans' },
    { question_id: 'b', selected_options: [{ content: 'Cake' }, { content: 'Bread' }] },
  ])
})

test.each<[string, EventRsvpQuestion['question_type'], RsvpValue, RsvpValue]>([
  ['a renamed choice', 'radio_button', { content: 'Tea' }, {}],
  ['one that is still there', 'drop_down', { content: 'Cake' }, { content: 'Cake' }],
  ['one of several', 'check_box', { selected_options: ['Tea', 'Cake'] }, {}],
  ['an own text', 'short_question', { content: 'Tea' }, { content: 'Tea' }],
])('what is left of an answer: %s', (_, question_type, answer, left) => {
  expect(stillOffered({ content: '', question_type, question_options: [{ content: 'Cake' }] }, answer)).toEqual(left)
})

test('a choice without options isn’t asked', () => {
  const options = [{ content: 'Yes' }]
  expect([
    canBeAnswered({ content: '', question_type: 'short_question' }),
    canBeAnswered({ content: '', question_type: 'radio_button', question_options: options }),
    canBeAnswered({ content: '', question_type: 'radio_button', question_options: [] }),
    canBeAnswered({ content: '', question_type: 'check_box' }),
  ]).toEqual([true, true, false, false])
})
