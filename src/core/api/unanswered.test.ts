import { openStore, type Sent } from '../../../test/school'
import { EventState, RsvpQuestionType } from '../enums/events'
import { UserRole } from '../enums/users'
import { attendanceApi } from './attendance'
import { campsApi, type ParticipationBody } from './camps'
import { childrenApi } from './children'
import { eventsApi } from './events'
import { extraDaysApi } from './extraDays'
import { groupsApi } from './groups'
import { leadsApi } from './leads'
import { toursApi } from './tours'
import { usersApi } from './users'

// Nobody waits for the pauses between two tries here.
beforeEach(() => {
  const { setTimeout } = globalThis
  jest
    .spyOn(globalThis, 'setTimeout')
    .mockImplementation(((run: () => void, ms?: number) => setTimeout(run, ms === 2000 ? 0 : ms)) as typeof setTimeout)
})
afterEach(() => jest.restoreAllMocks())

/** An answer that gets lost the first time. */
function lost(answer = {}) {
  let times = 0
  return (_: Sent) => {
    if (++times === 1) throw new TypeError('Network request failed')
    return answer
  }
}
const waiting = expect.stringMatching(/^info: The school’s answer is missing/)
const writes = (sent: Sent[]) => sent.filter(({ method }) => method !== 'GET').length

test('what sets or deletes something is sent again by itself, and ends as usual', async () => {
  const { store, sent, notices } = openStore({
    'PUT /children/1': lost({ json: { done: true } }),
    'DELETE /users/7': lost({ status: 404 }),
  })
  const { updateStudentProfile } = childrenApi.endpoints
  const saved = await store.dispatch(
    updateStudentProfile.initiate({ childId: '1', body: { child: { health_profiles: [] } } }),
  )
  expect(saved.data).toEqual({ done: true })
  const deleted = await store.dispatch(usersApi.endpoints.deleteUser.initiate({ userId: '7' }))
  expect(deleted.error).toBeUndefined()
  expect(writes(sent)).toBe(4)
  expect(notices).toEqual([
    waiting,
    'success: Student profile has been updated successfully',
    waiting,
    'success: SUCCESS_DELETE_USER',
  ])
})

const invitation = {
  body: { user: { email: 'rosa@example.test', role_name: UserRole.AUTHORIZED_PICKER, profile_attributes: {} } },
}
test.each([
  [true, 'success: SUCCESS_SEND_INVITATION'],
  [false, 'error: This hasn’t reached the school. Please try again.'],
  [undefined, expect.stringMatching(/^error: The school’s answer is missing. Please look/)],
])('an invitation without an answer isn’t sent again: whether it arrived (%s) is looked up', async (exists, notice) => {
  const { store, sent, notices } = openStore({
    'POST /users/invitation': lost(),
    'GET /authenticated': { json: {} },
    'GET /users/email_checker': exists === undefined ? { status: 500 } : { json: { exists } },
  })
  await store.dispatch(usersApi.endpoints.userInvitation.initiate(invitation))
  expect(writes(sent)).toBe(1)
  expect(notices).toEqual([waiting, notice])
})

const schedule = { start_date: '2026-12-23', end_date: '2026-12-23', start_time: '09:00', end_time: '10:00' }
const guestVisit = { name: 'Be our guest', state: EventState.REQUESTED, children_ids: ['lena'], ...schedule }
const asked = { ...guestVisit, ref_id: 'new', requester_profile: { child_profile: { _id: 'lena' } } }
test.each([
  ['found', asked, { event_id: 'new' }],
  ['another child’s', { ...asked, requester_profile: { child_profile: { _id: 'ida' } } }, undefined],
  ['an earlier, rejected one', { ...asked, state: 'rejected' }, undefined],
  ['at another time', { ...asked, start_time: '08:00' }, undefined],
])('an event whose answer got lost is looked for, as its questions need its id: %s', async (_, event, data) => {
  const { store, sent } = openStore({
    'POST /events': lost(),
    'GET /authenticated': { json: {} },
    'GET /events': { json: { events: [event] } },
  })
  const answer = await store.dispatch(eventsApi.endpoints.createEvent.initiate({ event: guestVisit }))
  expect(answer.data).toEqual(data)
  expect(writes(sent)).toBe(1)
})

const question = (content: string, _id?: string) => ({ _id, content, question_type: RsvpQuestionType.SHORT_QUESTION })
test.each([
  ['all', [question('Cake?', '1'), question('Nuts?', '2')], true],
  ['the new one is missing', [question('Cake?', '1')], false],
  ['the old one is unchanged', [question('Cakes?', '1'), question('Nuts?', '2')], false],
])('questions without an answer aren’t added twice: %s', async (_, questions, isSaved) => {
  const { store, sent } = openStore({
    'PUT /rsvp_questions/update_questions': lost(),
    'GET /authenticated': { json: {} },
    'GET /rsvp_questions': { json: { questions } },
  })
  const body = { event_id: 'party', questions: [question('Cake?', '1'), question('Nuts?')] }
  const { error } = await store.dispatch(eventsApi.endpoints.updateRsvpQuestions.initiate({ id: 'party', body }))
  expect(!error).toBe(isSaved)
  expect(writes(sent)).toBe(1)
})

test.each([
  ['signed in', { signed_in: true }, undefined],
  ['out still', { signed_in: false }, 'NOT_ARRIVED'],
  ['out again', { signed_in: true, signed_out: true }, 'NOT_ARRIVED'],
])('a child whose sign-in was never answered is %s', async (_, day, status) => {
  const { store, sent } = openStore({
    'POST /students/lena/sign_in': lost(),
    'GET /authenticated': { json: {} },
    'GET /attendance/all_child_attendance': { json: { attendance: [{ student: { _id: 'lena' }, ...day }] } },
  })
  const body = { sign_in_code: '0427', date: '2026-12-23' }
  const { error } = await store.dispatch(attendanceApi.endpoints.signInStudent.initiate({ studentId: 'lena', body }))
  expect(error && 'status' in error ? error.status : undefined).toBe(status)
  expect(writes(sent)).toBe(1)
})

const [acorn, oak] = [
  { _id: 'acorn', group_membership_id: '1', primary: true },
  { _id: 'oak', group_membership_id: '2', primary: true },
]
test.each([
  ['still in the old room', [acorn], 'NOT_ARRIVED'],
  ['in both rooms', [{ ...acorn, primary: false }, oak], 'NOT_ARRIVED'],
  ['in the new room', [oak], undefined],
])('a child whose change of room was never answered is %s', async (_, rooms, status) => {
  const { store, sent } = openStore({
    'PUT /children/lena/change_room': lost(),
    'GET /authenticated': { json: {} },
    'GET /children/lena': { json: { child: { _id: 'lena', rooms } } },
  })
  const group_memberships_attributes = [
    { _id: '1', group_id: 'acorn', primary: false, _destroy: true as const },
    { group_id: 'oak, by reference', primary: true },
  ]
  const { data, error } = await store.dispatch(
    childrenApi.endpoints.changeStudentRoom.initiate({
      studentId: 'lena',
      body: { child: { group_memberships_attributes } },
    }),
  )
  expect(error && 'status' in error ? error.status : undefined).toBe(status)
  // The dialog closes when it is told that the change is done.
  expect(data?.done).toBe(status ? undefined : true)
  expect(writes(sent)).toBe(1)
})

const willow = { name: 'Willow', email: 'willow@example.test', phone: '+41445550101', capacity: 12 }
const saved = { ...willow, user_ids: ['noa'], students: [{ _id: 'ida' }, { _id: 'mia' }] }
test.each([
  ['as sent', saved, undefined],
  ['with the child who was to go', { ...saved, students: [...saved.students, { _id: 'nils' }] }, 'NOT_ARRIVED'],
  ['without the new one', { ...saved, students: [{ _id: 'mia' }] }, 'NOT_ARRIVED'],
  ['with its old staff', { ...saved, user_ids: ['ana'] }, 'NOT_ARRIVED'],
  ['with its old size', { ...saved, capacity: 10 }, 'NOT_ARRIVED'],
])('a group whose change was never answered is there %s', async (_, group, status) => {
  const { store, sent } = openStore({
    'PUT /groups/willow': lost(),
    'GET /authenticated': { json: {} },
    'GET /groups/willow': { json: { group } },
  })
  // A colleague has added Mia meanwhile. The form sends its fields as texts.
  const group_memberships_attributes = [{ child_id: 'ida' }, { _id: '2', child_id: 'nils', _destroy: true as const }]
  const body = {
    group: {
      ...willow,
      capacity: '12',
      user_ids: ['noa'],
      group_memberships_attributes,
      type: 'room' as const,
    },
  }
  const { error } = await store.dispatch(groupsApi.endpoints.updateGroup.initiate({ groupId: 'willow', body }))
  expect(error && 'status' in error ? error.status : undefined).toBe(status)
  expect(writes(sent)).toBe(1)
})

const lena = { child_id: 'lena', late_registered: false }
const mia = { name: 'Mia', date_of_birth: '2021-03-04', user_id: 'rosa', late_registered: false }
test.each([
  ['a registered child', lena, { registered: true, participation_id: 'place' }, { id: 'place' }],
  ['a child that isn’t registered', lena, { registered: false }, undefined],
  ['a registered guest', mia, 'rosa@example.test', { id: 'seat' }],
  ['another parent’s guest of that name', mia, 'max@example.test', undefined],
])(
  'a place in a camp whose answer got lost is looked for, as it is paid by its id: %s',
  async (_, who, found, data) => {
    const { store, sent } = openStore({
      'PUT /camps/forest/register_for_camp': lost(),
      'GET /authenticated': { json: {} },
      'GET /camps/participation_details': { json: { participation_details: found } },
      'GET /camps/camp_participants': {
        json: {
          camp_participants: [{ ref_id: 'seat', name: 'Mia', guest_child: true, parent_details: { email: found } }],
        },
      },
      'GET /users/rosa': { json: { user: { email: 'rosa@example.test' } } },
    })
    const body: ParticipationBody = { participation: who }
    const answer = await store.dispatch(campsApi.endpoints.registerForCamp.initiate({ campId: 'forest', body }))
    expect(answer.data).toEqual(data)
    expect(writes(sent)).toBe(1)
  },
)

const monday = { date: '2026-03-02', start_time: '08:00', end_time: '17:00' }
const tuesday = { ...monday, date: '2026-03-03' }
test.each([
  ['both days are there', ['lena', 'lena'], undefined],
  ['one is missing', ['lena'], 'NOT_ARRIVED'],
  ['one is another child’s', ['lena', 'ida'], 'NOT_ARRIVED'],
])('extra days without an answer aren’t asked for twice: %s', async (_, children, status) => {
  const requests = children.map((_id, i) => ({ ...[monday, tuesday][i], child_details: { _id } }))
  const { store, sent } = openStore({
    'POST /extra_days': lost(),
    'GET /authenticated': { json: {} },
    'GET /children/lena-ref': { json: { child: { _id: 'lena' } } },
    'GET /extra_days': { json: { requests } },
  })
  const body = { extra_days: { child_id: 'lena-ref', date_time_slots: [monday, tuesday] } }
  const { error } = await store.dispatch(extraDaysApi.endpoints.availExtraDay.initiate({ body }))
  expect(error && 'status' in error ? error.status : undefined).toBe(status)
  expect(writes(sent)).toBe(1)
})

test.each([
  ['just now', 0, 0, undefined],
  ['days ago', 3, 0, 'NOT_ARRIVED'],
  ['with a child in it', 0, 1, 'NOT_ARRIVED'],
])('a lead without an answer: the family’s last one was made %s', async (_, days, children, status) => {
  const created_at = new Date(Date.now() - days * 86_400_000).toISOString()
  const { store, sent } = openStore({
    'POST /leads': lost(),
    'GET /authenticated': { json: {} },
    'GET /leads': { json: { leads: [{ ref_id: '7', created_at, students: Array(children).fill({}) }] } },
  })
  const body = { lead: { parents: [], applicants_attributes: [] }, recaptcha_token: 'token' }
  const { data, error } = await store.dispatch(leadsApi.endpoints.createLead.initiate({ body }))
  expect(error && 'status' in error ? error.status : undefined).toBe(status)
  expect(data).toEqual(status ? undefined : { id: '7' })
  expect(writes(sent)).toBe(1)
})

const visit = {
  slot_id: 'monday at 10',
  email: 'lea@example.test',
  stages: ['nido' as const],
  suppliant: { first_name: 'Lea', last_name: 'Hofer' },
}
test.each([
  ['holds the new hour', visit, undefined],
  ['holds the old one', { ...visit, slot_id: 'friday at 9' }, 'NOT_ARRIVED'],
  ['has the old address', { ...visit, email: 'hofer@example.test' }, 'NOT_ARRIVED'],
])('a family’s visit that was moved without an answer %s', async (_, tour, status) => {
  const { store, sent } = openStore({
    'PUT /tours/7': lost(),
    'GET /authenticated': { json: {} },
    'GET /tours/7': { json: { tour } },
  })
  const body = { tour: { ...visit, state: 'reschedule' as const }, recaptcha_token: 'token' }
  const { error } = await store.dispatch(toursApi.endpoints.updateTour.initiate({ tourId: '7', body }))
  expect(error && 'status' in error ? error.status : undefined).toBe(status)
  expect(writes(sent)).toBe(1)
})

test.each([
  ['2026-12-23T10:00:00', undefined],
  ['2026-12-23T11:00:00', 'NOT_ARRIVED'],
])(
  'an hour for visits without an answer isn’t published twice: the month has one at %s',
  async (start_time, status) => {
    const { store, sent } = openStore({
      'POST /slots': lost(),
      'GET /authenticated': { json: {} },
      'GET /slots': ({ query }) => ({ json: { slots: query === '?month=December&year=2026' ? [{ start_time }] : [] } }),
    })
    const slot = { date: '2026-12-23', start_time: '2026-12-23T10:00:00', end_time: '2026-12-23T11:00:00' }
    const { error } = await store.dispatch(toursApi.endpoints.addSlot.initiate({ body: { slot } }))
    expect(error && 'status' in error ? error.status : undefined).toBe(status)
    expect(writes(sent)).toBe(1)
  },
)

test('a registration form without an answer may have arrived, and can be sent again', async () => {
  const { store, sent, notices } = openStore({ 'POST /leads': lost(), 'GET /authenticated': { json: {} } })
  const body = { lead: { creation_id: 'one draft' }, recaptcha_token: 'token' }
  await store.dispatch(leadsApi.endpoints.createLead.initiate({ body }))
  expect(writes(sent)).toBe(1)
  expect(notices).toEqual([waiting, expect.stringMatching(/^error: We don’t know yet whether this has reached/)])
})
