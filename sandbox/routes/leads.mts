import { randomUUID } from 'node:crypto'
import type { CreateLeadBody } from '../../src/core/api/leads.ts'
import { checkCaptcha } from '../captcha.mts'
import { nameOf } from '../families.mts'
import { pageOf, readList } from '../lists.mts'
import { guarded, Refusal } from '../rest.mts'
import { school } from '../school.mts'
import { settings } from '../settings.mts'

guarded(
  'GET /leads',
  ({ query }) => {
    const list = readList(query)
    const rows = school.leads.map(({ _id, created_at, parents = [], applicants_attributes: students = [] }) => ({
      ...{ _id, created_at, students },
      parents: parents.map(({ basic_profile: { email, phone, ...name } }) => ({ name: nameOf(name), email, phone })),
    }))
    const found = rows.filter(({ parents }) =>
      parents.some(({ name, email }) => `${name} ${email}`.toLowerCase().includes(list.search)),
    )
    return pageOf('leads', list.sortBy.created_at === 'asc' ? found : found.reverse(), list)
  },
  'lead.view',
)

guarded(
  'POST /leads',
  ({ body }) => {
    const { lead, recaptcha_token } = (body ?? {}) as Partial<CreateLeadBody>
    checkCaptcha(recaptcha_token, 'addChildren')
    const parents = lead?.parents ?? []
    if (!lead || parents.length === 0) throw new Refusal(422, 'A lead needs a parent.')
    const id = randomUUID()
    school.leads.push({ ...lead, _id: id, created_at: new Date().toISOString() })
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
