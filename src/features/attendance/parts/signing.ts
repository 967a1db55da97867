import type { Attendance } from '@/core/api/attendance'

/** A child's record among those of its family; absent on a day on which nobody expects the child. */
export const attendanceOf = (childId: string, records: Attendance[]) =>
  records.find(({ student }) => student._id === childId)

/** Who has left can be signed in again on the same day. */
export const isIn = ({ signed_in, signed_out }: Pick<Attendance, 'signed_in' | 'signed_out'>) =>
  signed_in === true && signed_out !== true

/** A day as the list has it by now; whoever opened it earlier holds it as it was, as they do one without an id. */
export const asItStands = (day: Attendance, records: Attendance[] = []) =>
  (day._id && records.find(({ _id }) => _id === day._id)) || day
