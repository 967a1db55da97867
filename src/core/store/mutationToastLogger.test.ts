/*
 * Checks which notice a write ends in, first by calling `failureText` directly, then by sending
 * writes through a store. `openStore` takes the school's answers by route and gives back
 * `notices`, where each notice reads as its variant, a colon and its text. The whole list is
 * compared, so a notice too many fails a test as surely as a missing one.
 */
import { openStore } from '../../../test/school'
import { attendanceApi } from '../api/attendance'
import { nextPersonIsHere } from '../api/baseApi'
import { sessionApi } from '../api/session'
import { failureText } from './mutationToastLogger'

// `originalStatus` goes before `status`: the page in place of data has a text as its status, but
// its 502 is at least 500 and so counts as maintenance.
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
  const { store, notices } = openStore({ 'PUT /users/password': {} })
  const { userPasswordReset, currentUser, loginWithPin, userPasswordResetLink } = sessionApi.endpoints
  const user = { password: 'new', password_confirmation: 'new', reset_password_token: 'mailed' }
  await store.dispatch(userPasswordReset.initiate({ user, recaptcha_token: 'person' }))
  await store.dispatch(currentUser.initiate())
  await store.dispatch(loginWithPin.initiate({ sign_in_code: '0427', token: 'person' }))
  await store.dispatch(userPasswordResetLink.initiate({ user: { email: 'a@b.ch' }, recaptcha_token: 'person' }))
  // The last text comes from the table, the one before it is the default of `failureText` for a
  // write without an entry. The read adds nothing, as only mutations are awaited.
  expect(notices).toEqual([
    'success: SUCCESS_RESET_PASSWORD',
    'error: ERROR_SERVER',
    'error: ERROR_SEND_PASSWORD_RESET_LINK',
  ])
})

test('at the kiosk a family hears nothing of what the one before it has sent', async () => {
  // Both writes wait for this one promise, so Mia's is still under way when the next person comes.
  const answer = Promise.withResolvers<object>()
  const { store, notices } = openStore({
    'POST /students/mia/sign_in': () => answer.promise,
    'POST /students/noa/sign_out': () => answer.promise,
  })
  const { signInStudent, signOutStudent } = attendanceApi.endpoints
  const body = { user_id: '1', date: '2026-03-02' }
  const ofMia = store.dispatch(signInStudent.initiate({ studentId: 'mia', body }))
  // This empties the set of awaited writes. Mia's outcome then finds no id to delete and stays
  // untold, while Noa's, added afterwards, is told.
  store.dispatch(nextPersonIsHere())
  const ofNoa = store.dispatch(signOutStudent.initiate({ studentId: 'noa', body }))
  answer.resolve({})
  await Promise.all([ofMia, ofNoa])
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
  // Without the header, `Date.parse('')` gives NaN, which isn't above 0, so the school's own
  // message stands.
  const headers = date ? { Date: date } : undefined
  const json = { error: { message: 'You can’t sign Ida today.' } }
  const { store, notices } = openStore({ 'POST /students/ida/sign_in': { status: 403, headers, json } })
  const { signInStudent } = attendanceApi.endpoints
  await store.dispatch(signInStudent.initiate({ studentId: 'ida', body: { user_id: '1', date: '2026-03-02' } }))
  expect(notices).toEqual([`error: ${text}`])
})
