import type { AttendanceListFilter, SignBody, Signer } from '../../src/core/api/attendance.ts'
import type { User } from '../../src/core/api/users.ts'
import { attendedStudent, countAbsent, countChildren, countSignedIn, dayOf, listAttendance } from '../attendance.mts'
import { csv } from '../csv.mts'
import { listDays, now, periodAround, today } from '../days.mts'
import {
  childById,
  childrenOf,
  isFamilyOf,
  nameOf,
  personByDoorPin,
  personByKioskPin,
  seenChild,
} from '../families.mts'
import { pageOf, readDay, readList } from '../lists.mts'
import { broadcast } from '../live.mts'
import { type Call, download, guarded, mayDo, open, Refusal, userOf } from '../rest.mts'
import { school } from '../school.mts'
import type { Child } from '../seeds/children.mts'
import { stayKey } from '../seeds/stays.mts'

function readAttendance(query: URLSearchParams) {
  const list = readList(query)
  const filter = list.filter as Partial<AttendanceListFilter>
  return { ...list, rows: listAttendance(periodAround(readDay(filter.date), filter.period), list.search, filter) }
}

guarded(
  'GET /attendance',
  ({ query }) => {
    const list = readAttendance(query)
    return pageOf('attendance', list.rows, list)
  },
  'attendance.view',
)

guarded(
  'GET /attendance/virtual_attendance',
  ({ query }) => {
    const list = readList(query)
    const first = readDay(query.get('start_date'))
    const last = query.get('end_date')
    return pageOf('attendance', listAttendance([first, last ? readDay(last) : first], list.search), list)
  },
  'attendance.view',
)

download(
  'GET /attendance/export_to_csv',
  ({ query }) => {
    const { rows, filter } = readAttendance(query)
    const lines = rows.flatMap(({ student, rooms, data }) =>
      data.map(day => {
        const stays = day.transactions ?? []
        return [
          day.date,
          student.name,
          student.stage,
          rooms.map(({ name }) => name).join(', '),
          stays[0]?.entry_data?.sign_in_time,
          stays.at(-1)?.exit_data?.sign_out_time,
          day.leave?.type,
          day.hours_attended,
        ]
      }),
    )
    const head = ['Date', 'Name', 'Age group', 'Classroom', 'Signed in', 'Signed out', 'Leave', 'Hours']
    return { name: `attendance-${filter.date}.csv`, type: 'text/csv; charset=utf-8', content: csv([head, ...lines]) }
  },
  'attendance.report',
)

guarded('GET /attendance/:id/child_attendance', ({ params, query }, user) => {
  const child = seenChild(user, params.id!)
  const list = readList(query)
  const [first, last] = periodAround(readDay(list.filter.date), list.filter.period)
  return pageOf(
    'attendance',
    listDays(first, last).flatMap(day => dayOf(child, day) ?? []),
    list,
  )
})

open('GET /attendance/all_child_attendance', ({ query, token }) => {
  const day = readDay(query.get('date'))
  const holder = findHolder({ token, ...Object.fromEntries(query) })
  return { attendance: childrenOf(holder._id).flatMap(child => dayOf(child, day) ?? []) }
})

/** Who stands at the door: by the four digits, by the six digits at the kiosk, or by the session. */
function findHolder({ token, sign_in_code, attendance_pin_code }: { token?: string } & Record<string, unknown>): User {
  if (sign_in_code !== undefined) return personByDoorPin(sign_in_code)
  const user = userOf(token)
  if (!user) throw new Refusal(401, 'You need to sign in before continuing.')
  if (attendance_pin_code === undefined) return user
  if (!mayDo(user, 'pin_code_sign_in.view')) throw new Refusal(403, 'This is not the kiosk.')
  return personByKioskPin(attendance_pin_code)
}

/** Who signs this child, if they may. */
function findSigner({ params, body, token }: Call, child: Child): Signer {
  const { date: _, ...proof } = (body ?? {}) as SignBody
  if (Object.keys(proof).length !== 1) throw new Refusal(422, 'One proof is needed, and no more.')
  const person = findHolder({ token, ...proof })
  if ('user_id' in proof && proof.user_id !== person._id) throw new Refusal(403, 'This is not you.')
  const { relation } = person.profile
  if (isFamilyOf(person, params.id!) && body.date === today()) return { name: nameOf(person.profile), relation }
  if (!mayDo(person, 'attendance.update'))
    throw new Refusal(403, `You can’t sign ${nameOf(child.basic_profile)} today.`)
  return { name: nameOf(person.profile), relation: 'SCHOOL_PERSONNEL' }
}

for (const action of ['sign_in', 'sign_out'] as const) {
  open(`POST /students/:id/${action}`, call => {
    const child = childById(call.params.id!)
    const date = readDay(call.body?.date)
    const by = findSigner(call, child)
    const { name } = attendedStudent(child)
    const day = dayOf(child, date)
    if (!day || date > today()) throw new Refusal(422, `${name} isn’t expected on that day.`)

    const stays = school.stays.get(stayKey(child._id, date)) ?? []
    const last = stays.at(-1)
    const isIn = last !== undefined && last.to === undefined
    if (isIn === (action === 'sign_in')) throw new Refusal(422, `${name} is ${isIn ? 'in' : 'out'} already.`)
    // What is set right later goes by the times that were agreed on.
    const time = (agreed: string | undefined) => (date === today() ? now() : agreed!)
    if (isIn) {
      Object.assign(last, { to: [time(day.actual_sign_out_time), last.from].sort()[1], toBy: by })
    } else {
      const from = [time(day.actual_sign_in_time), last?.to ?? ''].sort()[1]!
      school.stays.set(stayKey(child._id, date), [...stays, { from, fromBy: by }])
    }
    broadcast({ channel: 'AttendanceChannel', message: { date } })
    return {}
  })
}

const statistics = {
  signed_in_stats: countSignedIn,
  absence_stats: countAbsent,
}
for (const [name, count] of Object.entries(statistics))
  guarded(`GET /stats/${name}`, ({ query }) => ({ [name]: count(readDay(query.get('date'))) }), 'attendance.view')

guarded('GET /stats/student_cumulative', () => ({ student_cumulative: countChildren() }), 'attendance.view')
