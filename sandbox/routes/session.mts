import { randomBytes } from 'node:crypto'
import type { SignInBody } from '../../src/core/api/session.ts'
import { checkCaptcha } from '../captcha.mts'
import { childrenOf, personByDoorPin, personByKioskPin, showChild } from '../families.mts'
import { endSessions, showPerson } from '../people.mts'
import { guarded, open, Refusal, userOf } from '../rest.mts'
import { school } from '../school.mts'
import { hasPassword } from './passwords.mts'

open('GET /authenticated', ({ token }) => ({ authenticated: userOf(token) !== undefined }))

open('POST /users/sign_in', ({ body, response }) => {
  const { user, recaptcha_token } = (body ?? {}) as Partial<SignInBody>
  checkCaptcha(recaptcha_token, 'signIn')
  const person = school.people.find(({ email }) => email === user?.email?.toLowerCase())
  if (person?.state !== 'active' || !hasPassword(person, user?.password))
    throw new Refusal(401, 'The email or the password is wrong.')

  const token = `Bearer ${randomBytes(24).toString('base64url')}`
  school.sessions.set(token, person._id)
  response.setHeader('Authorization', token)
  response.setHeader('Access-Control-Expose-Headers', 'Authorization')
  response.setHeader('Set-Cookie', `session=${encodeURIComponent(token)}; Path=/; HttpOnly; SameSite=Lax`)
  return { uid: person._id }
})

guarded('DELETE /users/sign_out', ({ token, response }) => {
  school.sessions.delete(token!)
  response.setHeader('Set-Cookie', 'session=; Path=/; HttpOnly; SameSite=Lax; Max-Age=0')
  return {}
})

guarded('GET /users/current', (_, user) => ({ user: showPerson(user, user) }))

guarded('PUT /users/:id/remove_user', ({ params, body }, user) => {
  if (params.id !== user._id) throw new Refusal(403, 'This is not your account.')
  if (!hasPassword(user, body?.password)) throw new Refusal(422, 'The password is wrong.')
  user.state = 'archive'
  endSessions(user)
  return {}
})

open('GET /authorized_pickups/1/valid_pickup', ({ query }) => {
  checkCaptcha(query.get('token'), 'resetPassword')
  return { valid_pickup: [...school.doorPins.values()].includes(query.get('sign_in_code') ?? '') }
})

open('GET /authorized_pickups/1/my_children', ({ query }) => ({
  children: childrenOf(personByDoorPin(query.get('sign_in_code'))._id).map(showChild),
}))

guarded(
  'GET /students/list_my_children',
  ({ query }) => ({
    children: childrenOf(personByKioskPin(query.get('attendance_pin_code'))._id)
      .filter(({ state }) => state === 'active')
      .map(showChild),
  }),
  'pin_code_sign_in.view',
)
