import { randomUUID } from 'node:crypto'
import type { CreateLeadBody } from '../../src/core/api/leads.ts'
import { checkCaptcha } from '../captcha.mts'
import { guarded, Refusal } from '../rest.mts'
import { school } from '../school.mts'
import { settings } from '../settings.mts'

guarded(
  'POST /leads',
  ({ body }) => {
    const { lead, recaptcha_token } = (body ?? {}) as Partial<CreateLeadBody>
    checkCaptcha(recaptcha_token, 'addChildren')
    const parents = lead?.parents ?? []
    if (!lead || parents.length === 0) throw new Refusal(422, 'A lead needs a parent.')
    const id = randomUUID()
    school.leads.push({ ...lead, _id: id })
    for (const { basic_profile } of parents)
      school.mails.push({
        to: basic_profile.email,
        subject: 'Register another child',
        text: `${settings.site}/my-profile`,
      })
    return { id }
  },
  'lead.create',
)
