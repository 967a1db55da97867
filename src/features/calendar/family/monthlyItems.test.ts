import type { EventRow } from '@/core/api/events'
import { monthlyItems } from './monthlyItems'

const event = (name: string, start_date?: string): EventRow => ({
  _id: name,
  ref_id: name,
  state: 'approved',
  created_at: '',
  name,
  start_date,
})

test('a month lists its days in order, and first what has been on since the month before', () => {
  const events = [
    event('Fair', '2025-03-14'),
    event('Camp', '2025-02-27'),
    event('Choir', '2025-03-02'),
    event('Bazaar', '2025-03-14'),
    event('Some day'),
  ]
  const days = monthlyItems(events, '2025-03-20')
  expect(days.map(({ day, events }) => [day, ...events.map(({ name }) => name)])).toEqual([
    ['2025-03-01', 'Camp'],
    ['2025-03-02', 'Choir'],
    ['2025-03-14', 'Fair', 'Bazaar'],
  ])
})
