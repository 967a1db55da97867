import { hasAccount } from '../leads.mts'
import { open, Refusal } from '../rest.mts'
import { school } from '../school.mts'
import { idOf } from '../seeds/ids.mts'
import { settings } from '../settings.mts'

// Whether an e-mail address is that of the person who has named it.

open('POST /confirmation_onboardings', ({ body }) => {
  const { email = '' } = (body?.confirmation ?? {}) as { email?: string }
  if (!email.includes('@')) throw new Refusal(422, 'Please name an e-mail address.')
  const checkable = idOf(`${email} ${Date.now()} ${Math.random()}`)
  school.confirmations.set(checkable, email.toLowerCase())
  const text = `${settings.site}/confirm-email?checkable=${checkable}`
  school.mails.push({ to: email, subject: 'Please confirm your address', text })
  return {}
})

open('GET /confirmation_onboardings/validate', ({ query }) => {
  const email = query.get('email')?.toLowerCase() ?? ''
  return { verified: school.confirmedEmails.has(email) || hasAccount(email) }
})

// Each link goes on serving: people press twice, and open older mails.
open('PUT /confirmation_onboardings/confirm', ({ body }) => {
  const email = school.confirmations.get(String(body?.checkable))
  if (!email) throw new Refusal(422, 'This link is not complete. Please open it from the mail once more.')
  school.confirmedEmails.add(email)
  return {}
})
