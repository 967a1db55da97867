import { newSlot, proposeHours } from './newSlots'

const others = ['2026-08-30T10:00:00', '2026-08-30T23:30:00']

test.each([
  ['10:00', '31', '30'],
  ['10:59', '31', '30'],
  ['09:01', '31', '30'],
  ['11:00', '30 31', ''],
  ['09:00', '30 31', ''],
  ['00:00', '30 31', ''],
])('%s is free on %s and taken on %s', (time, free, taken) => {
  const days = (starts: string[]) => starts.map(start => start.slice(8, 10)).join(' ')
  const found = proposeHours(['2026-08-30', '2026-08-31'], time, others)
  expect([days(found.free), days(found.taken)]).toEqual([free, taken])
})

test('an hour ends an hour later, also on the next day', () => {
  expect(newSlot('2026-08-31T23:30:00')).toEqual({
    date: '2026-08-31',
    start_time: '2026-08-31T23:30:00',
    end_time: '2026-09-01T00:30:00',
  })
})
