import type { CreateLeadBody, UpdateLeadBody } from '../../src/core/api/leads.ts'
import { checkCaptcha } from '../captcha.mts'
import { isStaff, nameOf } from '../families.mts'
import { discountOf, hasAccount, leadById, showLead, storeLead } from '../leads.mts'
import { byCreation, pageOf, readList } from '../lists.mts'
import { type Call, guarded, mayDo, open, Refusal, userOf } from '../rest.mts'
import { school } from '../school.mts'
import type { Lead } from '../seeds/leads.mts'
import { settings } from '../settings.mts'

guarded(
  'GET /leads',
  ({ query }) => {
    const list = readList(query)
    const rows = byCreation(school.leads, list).map(({ _id, created_at, parents, applicants: students }) => ({
      ...{ _id, created_at, students },
      parents: parents.map(({ basic_profile: { email, phone, ...name } }) => ({ name: nameOf(name), email, phone })),
    }))
    const found = rows.filter(({ parents }) =>
      parents.some(({ name, email }) => `${name} ${email}`.toLowerCase().includes(list.search)),
    )
    return pageOf('leads', found, list)
  },
  'lead.view',
)

/** Families enrol their children, with an account or without; of the staff, those who hold the right. */
function readSender({ token }: Call) {
  const user = userOf(token)
  const isOfStaff = user !== undefined && isStaff(user)
  if (isOfStaff && !mayDo(user, 'lead.create')) throw new Refusal(403, 'You are not allowed to do this.')
  return { isOfStaff }
}

const checkSender = (token: unknown) => checkCaptcha(token, 'submitLeadForm', 'addChildren')

/** Where the parents of a lead go on with it. */
const mailForm = ({ _id, parents }: Lead) =>
  parents.map(({ basic_profile: { email } }) => ({
    to: email,
    subject: 'Register your children',
    text: `${settings.site}/onboarding/form?leadId=${_id}${hasAccount(email) ? '&existing_user=true' : ''}`,
  }))

open('POST /leads', call => {
  const { isOfStaff } = readSender(call)
  const { lead: sent, recaptcha_token } = (call.body ?? {}) as Partial<CreateLeadBody>
  checkSender(recaptcha_token)
  const known = sent?.creation_id && school.leads.find(({ creation_id }) => creation_id === sent.creation_id)
  const lead = storeLead(sent, known || undefined)
  if (isOfStaff && !known) school.mails.push(...mailForm(lead))
  return { id: lead._id }
})

// Whoever knows an id may read and change the lead: nobody guesses one. Two other addresses of this shape stand with
// the care plans, whose routes come first.
open('GET /leads/:id', ({ params }) => ({ lead: showLead(leadById(params.id!)) }))

open('PUT /leads/:id', call => {
  readSender(call)
  const { lead: sent } = (call.body ?? {}) as Partial<UpdateLeadBody>
  const known = leadById(call.params.id!)
  checkSender(sent?.recaptcha_token)
  return { id: storeLead(sent, known)._id }
})

open('GET /leads/:code/check_discount_type', ({ params }) => ({ discount_type: discountOf(params.code) }))
