import type { Leave } from '../../src/core/api/leaves.ts'
import { addDays, today } from '../days.mts'
import { settings } from '../settings.mts'
import type { Child } from './children.mts'
import { idOf } from './ids.mts'

export type StoredLeave = Omit<Leave, 'student' | 'rooms' | 'applied_by' | 'child_id'> & {
  child_id: string
  /** Who entered it; the child's guardian if nobody is named. */
  user_id?: string
}

export const isOnLeave = ({ child_id, start_date, end_date }: StoredLeave, childId: string, day: string) =>
  child_id === childId && start_date <= day && day <= end_date

const file = (blob: string, file_name?: string) => ({ url: `${settings.site}/storage/${blob}`, blob, file_name })

const reasons = [
  'Fever since last night. We call you when she is better.',
  'We visit the grandparents in Ticino.',
  'Chickenpox, the doctor says until Friday at least. Please tell us whether other children have it, too.',
  '',
  'Ski week with the cousins.',
]

/** Twenty of them are over today. */
export function seedLeaves(children: Child[]): StoredLeave[] {
  const named = (name: string) => children.find(({ basic_profile }) => basic_profile.first_name === name)!
  const leave = (child: Child, type: Leave['type'], from: number, to: number, rest: Partial<StoredLeave> = {}) => {
    const _id = idOf(`${type} of ${child._id} from ${from}`)
    const [start_date, end_date] = [addDays(today(), from), addDays(today(), to)]
    return { _id, ref_id: idOf(`${_id}, by reference`), child_id: child._id, type, start_date, end_date, ...rest }
  }
  const others = children
    .filter(({ _id, state, parent_ids, care, basic_profile }) => {
      const isKnown = parent_ids.some(id => named('Lena').parent_ids.includes(id)) || _id === named('Jana')._id
      return state === 'active' && basic_profile.start_date! <= today() && !care.isFreeToday && !isKnown
    })
    .filter((_, i) => i % 2 === 1)
    .slice(0, 18)
  // One long absence, of which the school keeps the parts on both sides of a closed day.
  const range = {
    leave_range_id: idOf('holidays of Lena'),
    range_details: { start_date: addDays(today(), 21), end_date: addDays(today(), 27) },
    reason: 'A week at the sea',
  }
  return [
    leave(named('Ida'), 'sick_leave', 0, 0, {
      reason: 'An ear infection',
      attachment: [file('doctors-note.pdf', 'Doctor’s note.pdf'), file('menu.pdf')],
    }),
    leave(named('Moritz'), 'holiday', -1, 1, { reason: 'With his godfather in the mountains' }),
    leave(named('Moritz'), 'holiday', 14, 18),
    leave(named('Lena'), 'holiday', 21, 23, range),
    leave(named('Lena'), 'holiday', 25, 27, range),
    leave(named('Lena'), 'sick_leave', -9, -8, { reason: 'A cold' }),
    ...others.map((child, i) =>
      leave(child, i % 3 === 0 ? 'holiday' : 'sick_leave', -(i % 4), i % 5, {
        reason: reasons[i % reasons.length],
        attachment: i % 3 === 1 ? [file('doctors-note.pdf', 'Doctor’s note.pdf')] : i % 3 === 2 ? [] : undefined,
      }),
    ),
  ]
}
