/*
 * Checks and changes passwords and mails the links that set them. `school.passwordLinks` ties a
 * token to a user and a kind, reset or invitation; a link is mailed, may be validated, and is used
 * up when `setPassword` succeeds. Both kinds share that path but can't stand in for each other.
 */
import { randomBytes } from 'node:crypto'
import type { User } from '../../src/core/api/users.ts'
import { checkCaptcha } from '../captcha.mts'
import { nameOf } from '../families.mts'
import { guarded, open, Refusal } from '../rest.mts'
import { school } from '../school.mts'
import { settings } from '../settings.mts'

/**
 * Whoever has set no password is measured against the one in the settings. People without an
 * account never match.
 */
export const hasPassword = ({ _id }: User, password: unknown) =>
  !school.withoutAccount.has(_id) && password === (school.passwords.get(_id) ?? settings.password)

/** Nobody sets a password any more by what was mailed to them. */
export function endPasswordLinks({ _id }: User) {
  for (const [token, link] of school.passwordLinks) if (link.userId === _id) school.passwordLinks.delete(token)
}

/** Mails a link that sets a password. A new invitation takes the place of an earlier one. */
export function mailPasswordLink(user: User, kind: 'reset' | 'invitation') {
  // Asking for a reset leaves earlier links in force.
  if (kind === 'invitation') endPasswordLinks(user)
  // 16 random bytes make 32 hexadecimal characters.
  const token = randomBytes(16).toString('hex')
  school.passwordLinks.set(token, { userId: user._id, kind })
  const link = new URL('/reset-password', settings.site)
  link.search = new URLSearchParams({
    token,
    name: nameOf(user.profile),
    ...(kind === 'invitation' && { type: kind }),
  }).toString()
  const subject = kind === 'invitation' ? 'Welcome to the school' : 'Your new password'
  school.mails.push({ to: user.email, subject, text: link.href })
}

open('POST /users/password', ({ body }) => {
  checkCaptcha(body?.recaptcha_token, 'mailPasswordReset')
  // Whoever asks doesn't learn who has an account.
  const user = school.people.find(({ email }) => email === body?.user?.email?.toLowerCase())
  // People who are still without an account get no mail, and the answer is the same empty one.
  if (user && !school.withoutAccount.has(user._id)) mailPasswordLink(user, 'reset')
  return {}
})

open('GET /users/validate_token', ({ query }) => {
  const link = school.passwordLinks.get(query.get('token') ?? '')
  // Any type other than invitation_token, or none, is taken for a reset.
  const kind = query.get('type') === 'invitation_token' ? 'invitation' : 'reset'
  // An unknown token has no kind, so it fails here as well.
  if (link?.kind !== kind) throw new Refusal(422, 'This link has been used or is too old.')
  return { valid: true }
})

function setPassword(
  token: unknown,
  kind: 'reset' | 'invitation',
  { password, password_confirmation }: { password?: string; password_confirmation?: string },
) {
  const link = school.passwordLinks.get(String(token))
  if (link?.kind !== kind) throw new Refusal(422, 'This link has been used or is too old.')
  if (!password || password.length < 8 || password !== password_confirmation)
    throw new Refusal(422, 'The passwords do not match.')
  // The link is used up after the checks on the password, so a mistyped confirmation can be tried
  // again.
  school.passwordLinks.delete(String(token))
  school.passwords.set(link.userId, password)
  // This makes the invited person a holder of an account; until then `hasPassword` refuses them.
  school.withoutAccount.delete(link.userId)
  return {}
}

open('PUT /users/password', ({ body }) => {
  checkCaptcha(body?.recaptcha_token, 'resetPassword')
  return setPassword(body?.user?.reset_password_token, 'reset', body?.user ?? {})
})

open('PUT /users/invitation', ({ body }) => {
  checkCaptcha(body?.recaptcha_token, 'resetPassword')
  return setPassword(body?.user?.invitation_token, 'invitation', body?.user ?? {})
})

guarded('PUT /users/:id/update_password', ({ params, body }, user) => {
  if (params.id !== user._id) throw new Refusal(403, 'This is not your account.')
  const { current_password, new_password, password_confirmation } = body?.user ?? {}
  // Being signed in isn't enough: the current password has to be given again.
  if (!hasPassword(user, current_password)) throw new Refusal(422, 'The current password is wrong.')
  if (!new_password || new_password !== password_confirmation) throw new Refusal(422, 'The passwords do not match.')
  school.passwords.set(user._id, new_password)
  return { done: true }
})
