import type { CreateLeadBody, StoredLead } from '../src/core/api/leads.ts'
import { isStaff } from './families.mts'
import { Refusal } from './rest.mts'
import { school } from './school.mts'
import { idOf } from './seeds/ids.mts'
import type { Applicant, Lead } from './seeds/leads.mts'

// The families that ask for places, and what the school makes of what they send.

/** In CHF, for each child. */
const waitingListFee = 300

export function leadById(id: string): Lead {
  const lead = school.leads.find(({ _id }) => _id === id)
  if (!lead) throw new Refusal(404, 'There is no such registration.')
  return lead
}

export const hasAccount = (address: unknown) =>
  school.people.some(({ email }) => email === String(address ?? '').toLowerCase())

/** What a code takes off the tuition fees, in per cent. Only the school's staff have one. */
export const discountOf = (code: unknown) =>
  code
    ? school.people.find(person => isStaff(person) && person.profile.discount_code === code)?.profile.discount_type
    : 0

const newId = () => idOf(`${Date.now()} ${Math.random()}`)

type Sent = CreateLeadBody['lead']

/** The children as the form sends them, each as the one that it was before. */
function readApplicants(sent: Sent['applicants_attributes'] = [], lead?: Lead): Applicant[] {
  const known = lead?.applicants ?? []
  const children = sent.map(child => {
    const before = known.find(
      ({ _id, creation_id }) => _id === child._id || (creation_id !== undefined && creation_id === child.creation_id),
    )
    return { ...child, _id: before?._id ?? newId(), state: before?.state ?? ('draft' as const) }
  })
  if (lead?.lead_submission_payment !== 'paid') return children
  if (children.some(({ _id }) => known.every(child => child._id !== _id)))
    throw new Refusal(422, 'This registration has been paid already. Please begin a new one for another child.')
  return known.map(child => children.find(({ _id }) => _id === child._id) ?? child)
}

/** Takes in what a family or the office has filled in. The lead's state and the discount are the school's to decide. */
export function storeLead(sent: Sent | undefined, known?: Lead): Lead {
  if (!sent?.parents?.some(({ basic_profile }) => basic_profile.email))
    throw new Refusal(422, 'A registration needs a parent.')
  const { parents, authorized_pickups = [], invoice_email, discount_code, tour_completion_notes, creation_id } = sent
  const applicants = readApplicants(sent.applicants_attributes, known)
  const facts = {
    ...{ parents, authorized_pickups, applicants, invoice_email, tour_completion_notes },
    discount_code: discountOf(discount_code) ? discount_code : undefined,
  }
  if (known) return Object.assign(known, facts)
  const lead: Lead = {
    ...{ _id: newId(), created_at: new Date().toISOString(), creation_id, status: 'active' },
    ...{ lead_submission_payment: 'unpaid', ...facts },
  }
  school.leads.push(lead)
  return lead
}

/** A lead as the form goes on with it. */
export const showLead = ({ applicants, created_at: _, creation_id: __, lead_submission_payment: ___, ...lead }: Lead) =>
  ({
    ...lead,
    applicants_attributes: applicants,
    discount_type: discountOf(lead.discount_code) || undefined,
  }) satisfies StoredLead

/** What the places on the waiting list cost; nothing without a child. */
export function waitingList(id: string) {
  const lead = school.leads.find(({ _id }) => _id === id)
  if (!lead || lead.applicants.length === 0) return undefined
  return {
    title: 'Waiting list',
    amount: (waitingListFee * lead.applicants.length).toFixed(2),
    isPaid: lead.lead_submission_payment === 'paid',
    pay() {
      lead.lead_submission_payment = 'paid'
      for (const child of lead.applicants) child.state = 'wait_listed'
    },
  }
}
