import type { StudentStage } from '../../src/core/enums/students.ts'
import type { LeadChild, LeadParent, LeadPickup } from '../../src/core/store/leadFormSlice.ts'
import { addDays, today } from '../days.mts'
import { weekdays } from './care.mts'
import { idOf } from './ids.mts'
import { choose, optionById, planCategories } from './planOptions.mts'

/** A child of a lead, and how far it has got on its way into the school. */
export type Applicant = LeadChild & { _id: string; state: 'draft' | 'wait_listed' }

/** A family that asks for places, as the school keeps it. */
export type Lead = {
  _id: string
  created_at: string
  /** That of the draft it was made from: the same draft is the same lead, however often it arrives. */
  creation_id?: string
  status: 'active' | 'archived'
  parents: LeadParent[]
  authorized_pickups: LeadPickup[]
  applicants: Applicant[]
  invoice_email?: string
  discount_code?: string
  tour_completion_notes?: string
  /** Whether the places on the waiting list have been paid. */
  lead_submission_payment: 'paid' | 'unpaid'
}

const seestrasse = { street: 'Seestrasse', street_no: '61', zip_code: '8800', city: 'Thalwil', country: 'Switzerland' }

const parent = (name: string, email: string, profile: Partial<LeadParent['basic_profile']> = {}): LeadParent => {
  const [first_name = '', last_name = ''] = name.split(' ')
  return {
    basic_profile: {
      ...{ first_name, last_name, email, phone: '+41798889900', relation: 'Mother', sex: 'female' },
      ...{ marital_status: 'single', primary: true, addresses: [seestrasse] },
      ...profile,
    },
  }
}

/** A child that is to start in a month, by its age then. */
function applicant(name: string, months: number, stage: StudentStage, custodian: string): Applicant {
  const [first_name = '', last_name = ''] = name.split(' ')
  const start_date = addDays(today(), 30)
  const mornings = choose({ stage, category_id: planCategories.new }, 'mornings', weekdays.slice(0, 4))
  return {
    _id: idOf(`applicant ${name}`),
    creation_id: idOf(`creation of ${name}`).slice(0, 12),
    state: 'draft',
    basic_profile: {
      ...{ first_name, last_name, gender: 'female', languages: ['German'], stage, meal_subscription: 'veg' },
      ...{ dob: addDays(start_date, -Math.round(months * 30.44)), start_date },
      ...{ custody_emails: [custodian], addresses: [seestrasse] },
    },
    health_profiles: [],
    preferred_plans: { plan_id: optionById(mornings.option_id)!.plan_id, mornings },
  }
}

function lead(name: string, daysAgo: number, rest: Pick<Lead, 'parents'> & Partial<Lead>): Lead {
  const [payer] = rest.parents
  return {
    _id: idOf(`lead of ${name}`),
    created_at: new Date(Date.now() - daysAgo * 86_400_000).toISOString(),
    status: 'active',
    authorized_pickups: [],
    applicants: [],
    invoice_email: payer?.basic_profile.email,
    lead_submission_payment: 'unpaid',
    ...rest,
  }
}

const [nadia, olga] = ['nadia.schmid@example.test', 'olga.petrova@example.test'] as [string, string]

/** The oldest first. */
export const seedLeads = (): Lead[] => [
  lead('Olga Petrova', 20, {
    parents: [parent('Olga Petrova', olga)],
    applicants: [{ ...applicant('Vera Petrova', 50, 'primary', olga), state: 'wait_listed' }],
    lead_submission_payment: 'paid',
  }),
  lead('Nadia Schmid', 6, {
    parents: [parent('Nadia Schmid', nadia)],
    applicants: [applicant('Elin Schmid', 22, 'toddler', nadia), applicant('Tara Schmid', 44, 'primary', nadia)],
  }),
  // The office has sent this family the form for its next child.
  lead('Ursina Tschudi', 2, {
    parents: [parent('Ursina Tschudi', 'parent3@oakvane.test', { marital_status: 'divorced' })],
  }),
]

/** Addresses whose owners have answered a mail of the school, though they have no account. */
export const seedConfirmedEmails = () => new Set([nadia, 'lea.hofer@example.test'])
