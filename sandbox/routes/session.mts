import { randomBytes } from 'node:crypto'
import type { SignInBody } from '../../src/core/api/session.ts'
import { checkCaptcha } from '../captcha.mts'
import { guarded, mayDo, open, Refusal, userOf } from '../rest.mts'
import { school } from '../school.mts'
import { settings } from '../settings.mts'

open('GET /authenticated', ({ token }) => ({ authenticated: userOf(token) !== undefined }))

open('POST /users/sign_in', ({ body, response }) => {
  const { user, recaptcha_token } = (body ?? {}) as Partial<SignInBody>
  checkCaptcha(recaptcha_token, 'signIn')
  const person = school.people.find(({ email }) => email === user?.email?.toLowerCase())
  if (person?.state !== 'active' || user?.password !== settings.password)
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

guarded('GET /users/current', (_, user) => ({ user }))

guarded('GET /permission_set/access_matrices', ({ query }, user) => {
  const ownerId = query.get('permissionable_id') ?? ''
  const owner = school.people.find(({ _id }) => _id === ownerId)
  if (!owner || (owner !== user && !mayDo(user, `permission.update.${owner.role.name}`)))
    throw new Refusal(403, 'You are not allowed to see these permissions.')
  return { permission_set: school.permissions.get(ownerId)! }
})
