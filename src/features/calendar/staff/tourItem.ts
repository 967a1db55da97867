import type { Tour } from '@/core/api/tours'
import { isCalledOff } from '@/core/enums/tours'

/** What the office's calendar shows of a family's visit. All visits have one colour, whatever has become of them. */
export const tourItem = (tour: Tour) => ({
  id: tour.ref_id,
  title: `Tour request from ${tour.requested_by.name}`,
  start: tour.start_time.slice(0, 16),
  end: tour.end_time.slice(0, 16),
  colorName: 'tour',
  state: tour.state,
  isOff: isCalledOff(tour.state),
  showsState: true,
  keepsColor: true,
  avatar: { name: tour.requested_by.name },
  tour,
})
