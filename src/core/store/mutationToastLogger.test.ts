import { openStore } from '../../../test/school'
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
