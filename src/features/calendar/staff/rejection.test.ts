import { rejectionBody } from './rejection'

const proposal = {
  propose_start_date: '2026-03-04',
  propose_end_date: '2026-03-05',
  propose_start_time: '09:00',
  propose_end_time: '10:00',
}

test('a proposal becomes the schedule, and one that was taken back stays behind', () => {
  const reason = { cancel_reason: 'The hall is taken' }
  expect(rejectionBody({ ...reason, ...proposal, isReschedule: false })).toEqual({
    event: { ...reason, state: 'rejected' },
  })
  expect(rejectionBody({ ...reason, ...proposal, isReschedule: true })).toEqual({
    event: {
      ...reason,
      ...proposal,
      start_date: '2026-03-04',
      end_date: '2026-03-05',
      start_time: '09:00',
      end_time: '10:00',
      state: 'rescheduled',
    },
  })
})
