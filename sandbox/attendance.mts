import type { AbsenceStats, Attendance, AttendanceListFilter, AttendanceRow } from '../src/core/api/attendance.ts'
import type { StudentStage } from '../src/core/enums/students.ts'
import { addMinutes, hoursBetween, listDays, now, today, weekdayOf } from './days.mts'
import { careOn } from './extraCare.mts'
import { nameOf, roomIdsOf, roomsOf } from './families.mts'
import { finds, passes } from './lists.mts'
import { school } from './school.mts'
import type { Child } from './seeds/children.mts'
import { idOf } from './seeds/ids.mts'
import { isOnLeave } from './seeds/leaves.mts'
import { stayKey } from './seeds/stays.mts'

// Whatever the school tells of attendance comes from the stays, the leaves and the care plans, and from here.

const seconds = (time: string) => `${time}:00`.slice(0, 8)

const isPast = (day: string, time: string) => `${day} ${time}` < `${today()} ${now()}`

export const attendedStudent = ({ _id, basic_profile: profile }: Child): Attendance['student'] => {
  const { stage, dob, avatar, meal_subscription } = profile
  return { _id, name: nameOf(profile), stage, dob, avatar, meal_subscription }
}

/** A child on one day; nothing when the school neither expected nor saw it. */
export function dayOf(child: Child, date: string): Attendance | undefined {
  const { care, state, basic_profile } = child
  const stays = school.stays.get(stayKey(child._id, date)) ?? []
  const hours = careOn(child, date)
  const isExpected = state === 'active' && basic_profile.start_date! <= date && hours !== undefined
  if (!isExpected && stays.length === 0) return undefined

  const leave = school.leaves.find(leave => isOnLeave(leave, child._id, date))
  // Who came on a day that has been given up since was there in the usual hours.
  const { from: start, to: end, early_birds, evenings, special_days } = hours ?? { from: '08:00', to: '17:00' }
  const extended = [early_birds, evenings, special_days].filter(part => part !== undefined)
  const from = early_birds?.from ?? start
  const to = [end, ...extended.map(part => part.to)].sort().at(-1)!
  const signed_in = stays.length > 0
  const signed_out = signed_in && stays.at(-1)!.to !== undefined
  const attended = stays.reduce((sum, stay) => sum + (stay.to ? hoursBetween(stay.from, stay.to) : 0), 0)
  const _id = idOf(`${child._id} on ${date}`)
  return {
    _id,
    ref_id: idOf(`${_id}, by reference`),
    student: attendedStudent(child),
    date,
    day: weekdayOf(date),
    signed_in,
    signed_out,
    failed_sign_in: !signed_in && !leave && isPast(date, addMinutes(start, 30)),
    failed_sign_out: signed_in && !signed_out && isPast(date, addMinutes(to, 30)),
    actual_sign_in_time: seconds(from),
    actual_sign_out_time: seconds(to),
    transactions: stays.map(stay => ({
      entry_data: { sign_in_time: stay.from, by: stay.fromBy },
      ...(stay.to && { exit_data: { sign_out_time: stay.to, by: stay.toBy } }),
    })),
    extended_care: extended.map(part => ({ _id: idOf(`${part.from} of ${_id}`), ...part })),
    extra_curricular_activities: care.activities.map(name => ({ _id: idOf(name), name })),
    leave: leave && { type: leave.type },
    hours_attended: Math.round(attended * 10) / 10,
  }
}

/** Who was expected, isn't on leave and hasn't come. */
const isMissed = ({ signed_in, leave }: Attendance) => !signed_in && !leave

/** Who came in spite of a leave isn't absent. */
const absence = ({ signed_in, leave }: Attendance) => (signed_in ? undefined : leave?.type)

function isWanted(day: Attendance, child: Child, filter: Partial<AttendanceListFilter>) {
  const { attendance_type: types, signed_in, leave_type, extended_care } = filter
  const isIn = signed_in === false ? isMissed(day) : day.signed_in
  const hours = careOn(child, day.date)
  const special = hours?.special_days && 'special_days'
  return (
    (!types?.length || (types.includes('sign_in') && isIn) || (types.includes('sign_out') && day.signed_out)) &&
    passes(leave_type, absence(day)) &&
    passes(extended_care, hours?.early_birds && 'early_birds', hours?.evenings && 'evenings', special)
  )
}

/** The children who were expected or seen from the first to the last day, as rows for the staff. */
export function listAttendance(
  [first, last]: [string, string],
  search = '',
  filter: Partial<AttendanceListFilter> = {},
): AttendanceRow[] {
  const days = listDays(first, last)
  return school.children.flatMap(child => {
    const student = attendedStudent(child)
    const rooms = roomsOf(child)
    const isAsked =
      finds(search, student.name) &&
      passes(filter.group, ...roomIdsOf(child)) &&
      passes(filter.stage, student.stage) &&
      passes(filter.normal_care, 'mornings', child.care.plan?.afternoons && 'afternoons')
    if (!isAsked) return []
    const data = days.flatMap(day => dayOf(child, day) ?? [])
    if (!data.some(day => isWanted(day, child, filter))) return []
    const total = data.reduce((sum, { hours_attended }) => sum + Number(hours_attended), 0)
    return [
      {
        _id: child._id,
        student,
        rooms,
        health_concern_categories: child.health_profiles.flatMap(({ categories = [] }) => categories),
        data,
        total_hours_attended: Math.round(total * 10) / 10,
      },
    ]
  })
}

const countStages = (stages: StudentStage[]) => {
  const counts: Partial<Record<StudentStage, number>> = {}
  for (const stage of stages) counts[stage] = (counts[stage] ?? 0) + 1
  return counts
}

const daysOn = (date: string) => school.children.flatMap(child => dayOf(child, date) ?? [])

export function countSignedIn(date: string) {
  const present = daysOn(date).filter(({ signed_in }) => signed_in)
  return {
    total: present.length,
    stages: {
      ...countStages(present.map(({ student }) => student.stage)),
      extended: present.filter(({ extended_care }) => extended_care!.length > 0).length,
    },
  }
}

export function countAbsent(date: string): AbsenceStats {
  const days = daysOn(date)
  const holiday = days.filter(day => absence(day) === 'holiday').length
  const leave = days.filter(day => absence(day) === 'sick_leave').length
  const missed_sign_up = days.filter(isMissed).length
  return { total: holiday + leave + missed_sign_up, holiday, leave, missed_sign_up }
}

/** Everybody but those who have left for good, as the staff's list of all children has it. */
export function countChildren() {
  const children = school.children.filter(({ state }) => state !== 'terminated')
  const here = children.filter(({ basic_profile }) => basic_profile.start_date! <= today())
  return {
    total: here.length,
    incoming_students: children.length - here.length,
    stages: countStages(here.map(({ basic_profile }) => basic_profile.stage)),
  }
}
