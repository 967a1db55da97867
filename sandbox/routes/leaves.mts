import { randomUUID } from 'node:crypto'
import type { Leave, LeaveBody } from '../../src/core/api/leaves.ts'
import type { User } from '../../src/core/api/users.ts'
import { attendedStudent } from '../attendance.mts'
import { isDay, periodAround, today } from '../days.mts'
import {
  arrangedChild,
  childById,
  guardianOf,
  isFamilyOf,
  nameOf,
  personInfo,
  roomIdsOf,
  roomsOf,
  seenChild,
} from '../families.mts'
import { finds, pageOf, passes, readList } from '../lists.mts'
import { isOrdered } from '../lunches.mts'
import { guarded, mayDo, Refusal } from '../rest.mts'
import { school } from '../school.mts'
import type { StoredLeave } from '../seeds/leaves.mts'

const showLeave = ({ user_id, ...leave }: StoredLeave): Leave => {
  const child = childById(leave.child_id)
  const applicant = school.people.find(({ _id }) => _id === user_id)
  const { name, email, avatar } = applicant ? personInfo(applicant) : guardianOf(child)
  return { ...leave, student: attendedStudent(child), rooms: roomsOf(child), applied_by: { name, email, avatar } }
}

/** The leaves that touch the period, the earliest first. */
function listLeaves({ period, start_date }: Record<string, unknown>) {
  const [first, last] = periodAround(String(start_date), period)
  return school.leaves
    .filter(leave => leave.start_date <= last && leave.end_date >= first)
    .sort((a, b) => a.start_date.localeCompare(b.start_date))
}

guarded(
  'GET /leaves',
  ({ query }) => {
    const list = readList(query)
    const found = listLeaves(list.filter)
      .map(showLeave)
      .filter(
        ({ student }) =>
          finds(list.search, student!.name) && passes(list.filter.room, ...roomIdsOf(childById(student!._id))),
      )
    return pageOf('leaves', found, list)
  },
  'attendance.leave.view',
)

guarded('GET /leaves/:id/child_leaves', ({ params, query }, user) => {
  const { _id } = seenChild(user, params.id!)
  const list = readList(query)
  const found = listLeaves(list.filter).filter(({ child_id }) => child_id === _id)
  return pageOf('leaves', found.map(showLeave), list)
})

function leaveById(id: string) {
  const leave = school.leaves.find(({ ref_id }) => ref_id === id)
  if (!leave) throw new Refusal(404, 'There is no such leave.')
  return leave
}

guarded('GET /leaves/:id', ({ params }, user) => {
  const leave = leaveById(params.id!)
  if (!isFamilyOf(user, leave.child_id) && !mayDo(user, 'attendance.leave.view'))
    throw new Refusal(403, 'This is not your child.')
  return { leave: showLeave(leave) }
})

function readLeave(body: Partial<LeaveBody> | undefined, own?: StoredLeave) {
  const { type, start_date, end_date, reason, attachment, child_id } = body?.leave ?? ({} as LeaveBody['leave'])
  if (!['sick_leave', 'holiday'].includes(type) || !isDay(start_date) || !isDay(end_date) || end_date < start_date)
    throw new Refusal(422, 'A leave needs a type and its first and last day.')
  if (start_date < today()) throw new Refusal(422, 'A leave can’t begin in the past.')
  const child = childById(child_id)
  const isPartOf = (leave: StoredLeave) =>
    leave === own || (own?.leave_range_id !== undefined && leave.leave_range_id === own.leave_range_id)
  const isTaken = school.leaves.some(
    leave =>
      leave.child_id === child._id && !isPartOf(leave) && leave.start_date <= end_date && leave.end_date >= start_date,
  )
  if (isTaken) throw new Refusal(422, `${nameOf(child.basic_profile)} is on leave on some of these days already.`)
  return { child, isPartOf, leave: { type, start_date, end_date, reason, attachment, child_id: child._id } }
}

guarded('POST /leaves', ({ body }, user) => {
  const { child, leave } = readLeave(body)
  arrangedChild(user, child._id, 'attendance.leave.create')
  school.leaves.push({ _id: randomUUID(), ref_id: randomUUID(), user_id: user._id, ...leave })
  return {}
})

guarded('PUT /leaves/:id', ({ params, body }, user) => {
  const own = changedLeave(user, params.id!)
  const { leave, isPartOf } = readLeave(body, own)
  if (leave.child_id !== own.child_id) throw new Refusal(422, 'A leave stays with its child.')
  // The parts of a long leave become one again.
  school.leaves = school.leaves.filter(other => !isPartOf(other))
  school.leaves.push({ _id: own._id, ref_id: own.ref_id, user_id: own.user_id, ...leave })
  return {}
})

guarded('DELETE /leaves/:id', ({ params }, user) => {
  const leave = changedLeave(user, params.id!)
  school.leaves = school.leaves.filter(other => other !== leave)
  return {}
})

/** A leave, for those who may still change it. */
function changedLeave(user: User, id: string) {
  const leave = leaveById(id)
  arrangedChild(user, leave.child_id, 'attendance.leave.create')
  if (leave.start_date < today()) throw new Refusal(422, 'This leave has begun already.')
  return leave
}

guarded('PUT /leaves/:id/check_meal_subscription', ({ params, body }, user) => {
  const child = seenChild(user, params.id!)
  const { type, start_date, end_date } = body?.leave ?? {}
  const name = child.basic_profile.first_name
  if (!isOrdered(child, start_date, end_date)) return { message: '' }
  if (start_date === today()) return { message: `${name}’s lunch of today is cooked already and stays on the bill.` }
  return {
    message:
      type === 'holiday'
        ? `${name}’s lunches on these days are cancelled and taken off the bill.`
        : `${name}’s lunches are kept until noon of each day, and then cancelled.`,
  }
})
