import type { Leave } from '@/core/api/leaves'
import { checkFirstDay, checkLastDay, leaveIsInPast, toLeaveBody, toLeaveForm } from './leaveRules'

test.each([
  ['2024-03-03', true],
  ['2024-03-04', false],
  ['2024-03-05', false],
  [undefined, false],
])('on 4 March a leave from %s on has begun: %s', (start_date, isInPast) => {
  expect(leaveIsInPast({ start_date, end_date: '2024-03-09' }, '2024-03-04')).toBe(isInPast)
})

test.each([
  [checkFirstDay('2024-05-13', '2024-05-12'), 'HINT_START_DATE_LATER_END_DATE'],
  [checkFirstDay('2024-05-12', '2024-05-12'), undefined],
  [checkFirstDay('2024-05-13', ''), undefined],
  [checkLastDay('2024-05-13', ''), 'HINT_NO_START_DATE'],
  [checkLastDay('2024-05-09', '2024-05-10'), 'HINT_END_DATE_EARLIER_START_DATE'],
  [checkLastDay('2024-05-10', '2024-05-10'), undefined],
])('days that don’t fit are told apart (%#)', (found, hint) => {
  expect(found).toBe(hint)
})

const days = { type: 'holiday', start_date: '2024-05-10', end_date: '2024-05-12' } as const

test('a new leave goes without an empty note, a changed one with it and with whatever it came with', () => {
  const sent = (leave: Partial<Leave>) => JSON.parse(JSON.stringify(toLeaveBody(leave, 'lena'))).leave
  expect(sent({ ...days, reason: '' })).toEqual({ ...days, child_id: 'lena' })

  const range_details = { start_date: '2024-05-08', end_date: '2024-05-20' }
  const part: Leave = { ...days, _id: 'a', ref_id: 'b', leave_range_id: 'c', range_details, reason: 'At the sea' }
  expect(sent({ ...toLeaveForm(part), reason: '', attachment: [] })).toEqual({
    ...part,
    ...range_details,
    reason: '',
    attachment: [],
    child_id: 'lena',
  })
})
