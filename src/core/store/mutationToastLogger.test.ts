import { openStore } from '../../../test/school'
import { attendanceApi } from '../api/attendance'
import { sessionApi } from '../api/session'
import { failureText } from './mutationToastLogger'

test.each([
  ['the message of the back end', { status: 401, data: { error: { message: 'Locked' } } }, 'Locked'],
  ['its text', { status: 422, data: { error: 'Too short' } }, 'Too short'],
  ['the table’s text without either', { status: 401, data: {} }, 'table'],
  ['maintenance, whatever the message', { status: 500, data: { error: { message: 'Boom' } } }, 'ERROR_SERVER'],
  [
    'maintenance for a page in place of data',
    { status: 'PARSING_ERROR', originalStatus: 502, data: '<p>' },
    'ERROR_SERVER',
  ],
  ['a file too large', { status: 413, data: {} }, 'ERROR_MAX_SIZE'],
  ['the table’s text without any answer', { status: 'FETCH_ERROR' }, 'table'],
])('a failed write shows %s', (_, failure, text) => {
  expect(failureText(failure, 'table')).toBe(text)
})

test('writes tell their outcome, also those without a text of their own; reads don’t', async () => {
  const { store, notices } = openStore({ 'DELETE /users/sign_out': {}, 'GET /authenticated': { json: {} } })
  const { userSignOut, currentUser, loginWithPin, userPasswordResetLink } = sessionApi.endpoints
  await store.dispatch(userSignOut.initiate())
  await store.dispatch(currentUser.initiate())
  await store.dispatch(loginWithPin.initiate({ sign_in_code: '0427', token: 'person' }))
  await store.dispatch(userPasswordResetLink.initiate({ user: { email: 'a@b.ch' }, recaptcha_token: 'person' }))
  expect(notices).toEqual(['success: SUCCESS_SIGN_OUT', 'error: ERROR_SERVER', 'error: ERROR_SEND_PASSWORD_RESET_LINK'])
})

test('an answer that comes after its asker’s session has ended is told to the same person, and to nobody else', async () => {
  const people = ['ida', 'noa', 'noa']
  let uid: string | undefined
  const answer = Promise.withResolvers<object>()
  const { store, notices } = openStore({
    'POST /users/sign_in': () => {
      uid = people.shift()
      return { json: { uid } }
    },
    'GET /users/current': () => ({ json: { user: { _id: uid } } }),
    'POST /students/mia/sign_in': () => answer.promise,
    'POST /students/mia/sign_out': () => answer.promise,
  })
  const enter = () =>
    store.dispatch(
      sessionApi.endpoints.userSignIn.initiate({ user: { email: '', password: '' }, recaptcha_token: 'person' }),
    )
  const { signInStudent, signOutStudent } = attendanceApi.endpoints
  const mia = { studentId: 'mia', body: { user_id: '1', date: '2026-03-02' } }
  await enter()
  const ofIda = store.dispatch(signInStudent.initiate(mia))
  await enter()
  const ofNoa = store.dispatch(signOutStudent.initiate(mia))
  await enter()
  answer.resolve({})
  await Promise.all([ofIda, ofNoa])
  expect(notices).toEqual(['success: Child signed out successfully'])
})

test.each([
  [
    'a day off',
    'Wed, 01 Jan 2025 08:00:00 GMT',
    'The date of this device is wrong. Please correct it, then try again.',
  ],
  ['right', new Date().toUTCString(), 'You can’t sign Ida today.'],
  ['not to be compared', undefined, 'You can’t sign Ida today.'],
])('when the school refuses a child and the clock of the device is %s, its owner hears why', async (_, date, text) => {
  const headers = date ? { Date: date } : undefined
  const json = { error: { message: 'You can’t sign Ida today.' } }
  const { store, notices } = openStore({ 'POST /students/ida/sign_in': { status: 403, headers, json } })
  const { signInStudent } = attendanceApi.endpoints
  await store.dispatch(signInStudent.initiate({ studentId: 'ida', body: { user_id: '1', date: '2026-03-02' } }))
  expect(notices).toEqual([`error: ${text}`])
})
