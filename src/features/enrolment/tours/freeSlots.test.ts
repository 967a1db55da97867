import { freeDays, proposal, slotsOn } from './freeSlots'

const slot = (_id: string, start_time: string, available = true) => ({
  _id,
  start_time,
  available,
  date: start_time.slice(0, 10),
  end_time: '',
})
const slots = [
  slot('taken', '2026-08-31T09:00:00', false),
  slot('noon', '2026-08-31T12:00:00'),
  slot('afternoon', '2026-08-31T14:00:00'),
  slot('alone', '2026-08-30T09:00:00', false),
]

test('days and hours are offered while somebody can still come, and the chosen hour as long as it is chosen', () => {
  expect(freeDays(slots)).toEqual(['2026-08-31'])
  const idsOn = (chosen?: string) => slotsOn(slots, '2026-08-31', chosen).map(({ _id }) => _id)
  expect(idsOn()).toEqual(['noon', 'afternoon'])
  expect(idsOn('taken')).toEqual(['taken', 'noon', 'afternoon'])
})

test('a visit moves to the day of its new slot, be it the 31st, at the time that it had', () => {
  expect(proposal(slots[2]!, '2026-02-11T10:00:00')).toEqual({
    state: 'reschedule',
    start_time: '2026-08-31T10:00:00',
    slot_id: 'afternoon',
  })
})
