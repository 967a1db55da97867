import type { EventRow } from '@/core/api/events'
import { eventItems } from './eventItems'

const event = (schedule: Partial<EventRow>): EventRow => ({
  _id: '1',
  ref_id: 'r1',
  name: 'Book Week',
  state: 'approved',
  created_at: '',
  start_time: '09:00',
  end_time: '11:00',
  ...schedule,
})

test.each([
  ['one day', { start_date: '2025-03-01', end_date: '2025-03-01' }, ['2025-03-01T09:00-2025-03-01T11:00']],
  [
    'several days, across a month',
    { start_date: '2025-02-27', end_date: '2025-03-01' },
    ['2025-02-27T09:00-2025-02-27T11:00', '2025-02-28T09:00-2025-02-28T11:00', '2025-03-01T09:00-2025-03-01T11:00'],
  ],
  ['an end before its start', { start_date: '2025-03-02', end_date: '2025-03-01' }, []],
  ['no date', {}, []],
])('an event of %s shows on each of its days', (_, schedule, expected) => {
  expect(eventItems(event(schedule), false).map(({ start, end }) => `${start}-${end}`)).toEqual(expected)
})
