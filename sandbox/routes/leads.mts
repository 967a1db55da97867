import type { CreateLeadBody, UpdateLeadBody, UpdateLeadStateBody } from '../../src/core/api/leads.ts'
import { checkCaptcha } from '../captcha.mts'
import { offerPlace } from '../enrolment.mts'
import { isStaff, personById } from '../families.mts'
import { discountOf, hasAccount, leadById, sentBefore, showLead, showLeadRow, storeLead, tellBoard } from '../leads.mts'
import { byCreation, finds, pageOf, passes, readDay, readList } from '../lists.mts'
import { type Call, guarded, mayDo, open, Refusal, userOf } from '../rest.mts'
import { school } from '../school.mts'
import type { Lead } from '../seeds/leads.mts'
import { settings } from '../settings.mts'

guarded(
  'GET /leads',
  ({ query }) => {
    const list = readList(query)
    const { state, stage, status } = list.filter
    // With a filter a row shows those of its children who pass, and without any of them it would be empty.
    const isNarrowed = Boolean(state || stage)
    const found = byCreation(school.leads, list)
      .filter(lead => !status || lead.status === status)
      .map(showLeadRow)
      .filter(
        ({ students, parents }) =>
          [...students, ...parents].some(({ name, email = '' }: { name: string; email?: string }) =>
            finds(list.search, `${name} ${email}`),
          ) &&
          (!isNarrowed || students.some(child => passes(state, child.state) && passes(stage, child.stage))),
      )
    return pageOf('leads', found, list)
  },
  'lead.view',
)

function checkRight({ token }: Call, ...rights: string[]) {
  const user = userOf(token)
  if (!user || !rights.some(right => mayDo(user, right))) throw new Refusal(403, 'You are not allowed to do this.')
}

/** Families enrol their children, with an account or without. */
function isOfStaff({ token }: Call) {
  const user = userOf(token)
  return user !== undefined && isStaff(user)
}

/** Where the parents of a lead go on with it. */
const mailForm = ({ _id, parents }: Lead) =>
  parents.map(({ basic_profile: { email } }) => ({
    to: email,
    subject: 'Register your children',
    text: `${settings.site}/onboarding/form?leadId=${_id}${hasAccount(email) ? '&existing_user=true' : ''}`,
  }))

open('POST /leads', call => {
  const { lead: sent, recaptcha_token } = (call.body ?? {}) as Partial<CreateLeadBody>
  const isByStaff = isOfStaff(call)
  if (isByStaff) checkRight(call, 'lead.create', 'lead.update')
  // The board of leads has a button of its own, and a right for it.
  const action = checkCaptcha(recaptcha_token, 'submitLeadForm', 'addChildren', 'newLeadInDraft')
  if (action === 'newLeadInDraft') checkRight(call, 'lead.update')
  else if (isByStaff) checkRight(call, 'lead.create')
  const known = sent?.creation_id ? sentBefore(sent.creation_id) : undefined
  const lead = storeLead(sent, known)
  if (isByStaff && !known) school.mails.push(...mailForm(lead))
  return { id: lead._id }
})

// Whoever knows an id may read and change the lead: nobody guesses one. Two other addresses of this shape stand with
// the care plans, whose routes come first.
open('GET /leads/:id', ({ params }) => ({ lead: showLead(leadById(params.id!)) }))

// Stands before the change of one lead, whose address has the same shape.
guarded(
  'PUT /leads/send_new_lead_email',
  ({ body }) => {
    const users = (body?.lead?.new_lead_users ?? []) as string[]
    if (users.length === 0) throw new Refusal(422, 'Name who is to be invited.')
    const addresses = users.map(user => (user.includes('@') ? user : personById(user).email))
    school.mails.push(
      ...addresses.map(to => ({ to, subject: 'Register your children', text: `${settings.site}/onboarding` })),
    )
    return {}
  },
  'lead.update',
)

open('PUT /leads/:id', call => {
  const { lead: sent } = (call.body ?? {}) as Partial<UpdateLeadBody>
  // The form sends the state along that it has read: only alone is it meant.
  if (sent?.status && Object.keys(sent).length === 1) return changeStatus(call, sent.status)
  if (isOfStaff(call)) checkRight(call, 'lead.create')
  const known = leadById(call.params.id!)
  checkCaptcha(sent?.recaptcha_token, 'submitLeadForm', 'addChildren')
  return { id: storeLead(sent, known)._id }
})

function changeStatus(call: Call, status: string) {
  checkRight(call, 'lead.update')
  if (status !== 'active' && status !== 'archived') throw new Refusal(422, 'A registration is active or archived.')
  const lead = leadById(call.params.id!)
  lead.status = status
  tellBoard()
  return { id: lead._id }
}

guarded(
  'PUT /applicants/:id/update_state',
  ({ params, body }) => {
    const { state, start_date } = (body ?? {}) as Partial<UpdateLeadStateBody>
    if (state !== 'processing') throw new Refusal(422, 'The family takes the other steps by itself.')
    offerPlace(params.id!, readDay(start_date))
    return {}
  },
  'lead.update',
)

open('GET /leads/:code/check_discount_type', ({ params }) => ({ discount_type: discountOf(params.code) }))
