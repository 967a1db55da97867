import type { Event } from '@/core/api/events'
import { asksForPayment, audienceFields, toBody, toValues } from './eventForm'

const person = (_id: string) => ({ _id, name: `Child ${_id}`, email: '' })
const event: Event = {
  _id: 'e',
  ref_id: 'e-ref',
  name: 'Lantern Walk',
  state: 'requested',
  created_at: '2026-11-01',
  start_date: '2026-11-11',
  end_date: '2026-11-11',
  start_time: '17:00',
  end_time: '18:00',
  event_type: { _id: 'walks', name: 'Walks' },
  payment_amount: 12.5,
  requested_schedule: '11 November',
  groups: [{ _id: 'acorn', name: 'Acorn' }],
  children: [person('mia')],
  staffs: [person('noa')],
}

test('an event travels back as it came, with the ids of its type and guests', () => {
  expect(toBody(toValues(event), 'approved').event).toMatchObject({
    ...event,
    state: 'approved',
    payment_amount: '12.5',
    payment_required: true,
    event_type_id: 'walks',
    group_ids: ['acorn'],
    children_ids: ['mia'],
    staff_ids: ['noa'],
    age_groups: [],
    attachments: [],
  })
})

test('a new event is free and for everybody', () => {
  expect(toBody(toValues()).event).toMatchObject({
    payment_required: false,
    payment_amount: 0,
    group_ids: [],
    children_ids: [],
    staff_ids: [],
    age_groups: [],
    attachments: [],
  })
})

test('without payment a cost that was entered isn’t sent, and the question for it stays', () => {
  const values = { ...toValues(event), payment_required: false }
  expect(toBody(values).event.payment_amount).toBe(0)
  expect(asksForPayment('Walks', values)).toBe(true)
  expect(asksForPayment('Walks', toValues())).toBe(false)
  expect(asksForPayment('General Events', toValues())).toBe(true)
})

test('whoever is invited is shown, whatever the type, beside the fields that the type has', () => {
  const ofGroups = { ...toValues(), age_groups: ['nido'] }
  expect(audienceFields('Holidays', ofGroups)).toEqual(['age_groups'])
  expect(audienceFields('General Events', ofGroups)).toEqual(['staffs', 'group_ids', 'children', 'age_groups'])
  expect(audienceFields('General Events', toValues())).toEqual(['staffs', 'group_ids', 'children'])
  expect(audienceFields('Holidays', toValues(event))).toEqual(['staffs', 'group_ids', 'children', 'age_groups'])
})

test('a change leaves the state alone, and the dates unless one was moved: then parents are asked about all of them', () => {
  const proposed = { ...event, state: 'rescheduled', propose_start_date: '2026-11-25' } satisfies Event
  const sent = (values: object) => JSON.parse(JSON.stringify(toBody({ ...toValues(proposed), ...values }).event))
  const dates = /state$|^(propose_)?(start|end)_/
  expect(Object.keys(sent({ name: 'Lantern Feast' })).filter(name => dates.test(name))).toEqual([])
  expect(sent({ start_date: '2026-11-10' })).toMatchObject({
    start_date: '2026-11-10',
    end_date: '2026-11-11',
    start_time: '17:00',
    propose_start_date: '2026-11-10',
    propose_end_date: '2026-11-11',
    propose_start_time: '17:00',
  })
  expect(toBody({ ...toValues(event), start_date: '2026-11-10' }).event.propose_start_date).toBeUndefined()
})
