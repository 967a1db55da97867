import type { LeadChild, LeadParent, LeadPickup } from '../../src/core/api/leads.ts'
import type { LeadStatus } from '../../src/core/enums/leads.ts'
import { addDays, today } from '../days.mts'
import { settings } from '../settings.mts'
import { weekdays } from './care.mts'
import { stageAt } from './children.mts'
import { idOf } from './ids.mts'
import { addressOf } from './people.mts'
import { choose, optionById, planCategories } from './planOptions.mts'

/** A child of a lead, and how far it has got on its way into the school. */
export type Applicant = LeadChild & {
  _id: string
  state: LeadStatus
  /** The child of the school that it has become. */
  child_id?: string
}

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
      first_name,
      last_name,
      email,
      phone: '+41798889900',
      relation: 'Mother',
      sex: 'female',
      marital_status: 'single',
      primary: true,
      addresses: [seestrasse],
      ...profile,
    },
  }
}

/** A child that is to start in a month, by its age then. */
function applicant(name: string, months: number, custodian: string, rest: Partial<Applicant> = {}): Applicant {
  const [first_name = '', last_name = ''] = name.split(' ')
  const start_date = addDays(today(), 30)
  const stage = stageAt(months)
  const mornings = choose({ stage, category_id: planCategories.new }, 'mornings', weekdays.slice(0, 4))
  return {
    _id: idOf(`applicant ${name}`),
    creation_id: idOf(`creation of ${name}`).slice(0, 12),
    state: 'draft',
    basic_profile: {
      first_name,
      last_name,
      gender: 'female',
      languages: ['German'],
      stage,
      meal_subscription: 'veg',
      dob: addDays(start_date, -Math.round(months * 30.44)),
      start_date,
      custody_emails: [custodian],
      addresses: [seestrasse],
    },
    health_profiles: [],
    preferred_plans: { plan_id: optionById(mornings.option_id)!.plan_id, mornings },
    ...rest,
  }
}

function lead(name: string, daysAgo: number, rest: Pick<Lead, 'parents'> & Partial<Lead>): Lead {
  const payer = rest.parents.find(({ basic_profile }) => basic_profile.primary)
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

type Children = [name: string, months: number, state: LeadStatus][]

/** A family by its first parent. Whose children have got further than a draft has paid for their places. */
function family(name: string, daysAgo: number, children: Children, rest: Partial<Lead> = {}): Lead {
  const email = `${addressOf(name)}@example.test`
  const last = name.split(' ')[1]!
  return lead(name, daysAgo, {
    parents: [parent(name, email, { phone: `+4179888${9906 - daysAgo}` })],
    applicants: children.map(([first, months, state]) => applicant(`${first} ${last}`, months, email, { state })),
    lead_submission_payment: children.some(([, , state]) => state !== 'draft') ? 'paid' : 'unpaid',
    ...rest,
  })
}

/** A family whose child is here already, or comes soon: the school has accounts for its parents. */
function enrolled(mother: string, child: string, months: number, daysAgo: number, start_date: string) {
  const email = `${addressOf(mother)}@oakvane.test`
  const applied = applicant(child, months, email, {
    state: 'confirmed',
    child_id: idOf(`${child} of family of ${child}`),
  })
  Object.assign(applied.basic_profile, { start_date, dob: addDays(today(), -Math.round(months * 30.44)) })
  return lead(mother, daysAgo, {
    parents: [parent(mother, email)],
    applicants: [applied],
    lead_submission_payment: 'paid',
  })
}

const nadia = 'nadia.schmid@example.test'
const waiting = 'wait_listed'

const graceful = { discount_code: 'GRACE-50' }
const withFather = (mother: string, father: string, payer: 'mother' | 'father' | 'nobody') => ({
  parents: [
    parent(mother, `${addressOf(mother)}@example.test`, { marital_status: 'married', primary: payer === 'mother' }),
    parent(father, `${addressOf(father)}@example.test`, {
      marital_status: 'married',
      relation: 'Father',
      sex: 'male',
      phone: '',
      primary: payer === 'father',
    }),
  ],
})

export const seedLeads = (): Lead[] => [
  enrolled('Lucia Conti', 'Giulia Conti', 62, 240, addDays(today(), -200)),
  enrolled('Ayla Aydin', 'Selin Aydin', 26, 60, addDays(today(), 12)),
  family('Regula Stucki', 55, [['Nino', 40, 'draft']], { status: 'archived' }),
  family('Camille Perret', 50, [['Louis', 16, waiting]], { status: 'archived' }),
  family('Olga Petrova', 20, [['Vera', 50, waiting]]),
  family('Denise Aebi', 18, [['Mael', 30, 'processing']]),
  family('Sandra Kuhn', 17, [['Robin', 70, 'requested_for_enrollment']]),
  // Two children who have got differently far.
  family(
    'Helena Brandt',
    16,
    [
      ['Ella', 14, waiting],
      ['Anton', 58, 'processing'],
    ],
    withFather('Helena Brandt', 'Moritz Brandt', 'father'),
  ),
  family('Joana Pinto', 15, [['Tiago', 24, waiting]], graceful),
  family('Martina Bieri', 14, [['Lio', 45, waiting]], withFather('Martina Bieri', 'Stefan Bieri', 'nobody')),
  family('Lea Hofer', 13, [['Jara', 33, waiting]], {
    tour_completion_notes: 'Two siblings. The elder one would like to start in summer.',
  }),
  family('Tanja Widmer', 12, [['Finja', 12, waiting]]),
  family('Amina Diallo', 11, [['Issa', 28, waiting]]),
  family('Rebecca Stalder', 10, [['Yuna', 42, waiting]]),
  family('Karin Hasler', 9, [['Leonie', 75, waiting]]),
  family('Paula Jordi', 8, [['Mika', 20, waiting]]),
  family('Nadia Schmid', 6, [
    ['Elin', 22, 'draft'],
    ['Tara', 44, 'draft'],
  ]),
  family('Monika Zaugg', 5, [['Enea', 10, 'draft']]),
  family('Sarah Cohen', 5, [['Noam', 52, 'draft']]),
  family('Viktoria Lanz', 4, [['Emilia', 38, 'draft']]),
  family('Irina Volkova', 4, [['Mila', 18, 'draft']]),
  family('Céline Jaquet', 3, [['Zoé', 64, 'draft']]),
  family('Fiona Keel', 3, [['Ronja', 30, 'draft']]),
  // The office has sent this family the form for its next child.
  lead('Ursina Tschudi', 2, {
    parents: [parent('Ursina Tschudi', 'parent3@oakvane.test', { marital_status: 'divorced' })],
  }),
  family('Dominique Savary', 1, [['Théo', 27, 'draft']]),
]

/** The parents, the one who pays first. */
export const payersFirst = ({ parents }: Lead) =>
  [...parents].sort((a, b) => Number(b.basic_profile.primary) - Number(a.basic_profile.primary))

/** What the parent who pays is mailed with the offer of a place. */
export const contractMail = (lead: Lead, { _id, basic_profile }: Applicant) => ({
  to: payersFirst(lead)[0]!.basic_profile.email,
  subject: `A place for ${basic_profile.first_name}`,
  text: `${settings.site}/sandbox/contract?id=${_id}`,
})

export const seedContractMails = (leads: Lead[]) =>
  leads.flatMap(lead =>
    lead.applicants.filter(({ state }) => state === 'processing').map(child => contractMail(lead, child)),
  )

/** Addresses whose owners have answered a mail of the school, though they have no account. */
export const seedConfirmedEmails = () => new Set([nadia, 'lea.hofer@example.test'])
