import type { Tour } from '@/core/api/tours'
import { isCalledOff } from '@/core/enums/tours'

/** What the office's calendar shows of a family's visit. All visits have one colour, whatever has become of them. */
export function tourItems(tour: Tour) {
  const { ref_id, state, start_time, end_time, requested_by } = tour
  // A damaged record lacks them.
  if (!start_time || !end_time) return []
  return [
    {
      id: ref_id,
      title: `Tour request from ${requested_by.name}`,
      start: start_time.slice(0, 16),
      end: end_time.slice(0, 16),
      colorName: 'tour',
      state,
      isOff: isCalledOff(state),
      showsState: true,
      keepsColor: true,
      avatar: { name: requested_by.name },
      tour,
    },
  ]
}
