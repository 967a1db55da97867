import type { BillCharge } from '../src/core/api/bills.ts'
import type { CreateLeadBody, LeadParent, Lead as LeadRow, StoredLead } from '../src/core/api/leads.ts'
import { isStaff, nameOf } from './families.mts'
import { broadcast } from './live.mts'
import { checkDays, readPlan, showCost } from './plans.mts'
import { Refusal } from './rest.mts'
import { school } from './school.mts'
import { paidBill, sumOf } from './seeds/bills.mts'
import { idOf, rowIdOf } from './seeds/ids.mts'
import { type Applicant, type Lead, payersFirst } from './seeds/leads.mts'
import { siblingDiscount, waitingListFee } from './seeds/priceList.mts'

// The families that ask for places, and what the school makes of what they send.

export function leadById(id: string): Lead {
  const lead = school.leads.find(({ _id }) => _id === id || rowIdOf(_id) === id)
  if (!lead) throw new Refusal(404, 'There is no such registration.')
  return lead
}

/** Whoever has the board of leads open sees at once what has changed. */
export const tellBoard = () => broadcast({ channel: 'LeadChannel', message: { changed: true } })

export const hasAccount = (address: unknown) =>
  school.people.some(({ email }) => email === String(address ?? '').toLowerCase())

/** What a code takes off the tuition fees, in per cent. Only the school's staff have one. */
export function discountOf(code: unknown) {
  const wanted = String(code ?? '').toUpperCase()
  const isTheirs = (own: string | undefined) => own?.toUpperCase() === wanted
  return wanted
    ? school.people.find(person => isStaff(person) && isTheirs(person.profile.discount_code))?.profile.discount_type
    : 0
}

const newId = () => idOf(`${Date.now()} ${Math.random()}`)

type Sent = CreateLeadBody['lead']

const waitsAlready = ({ basic_profile }: Applicant) => `${nameOf(basic_profile)} is on the waiting list already.`

/** The children as the form sends them, each as the one that it was before. */
function readApplicants(sent: Sent['applicants_attributes'] = [], lead?: Lead): Applicant[] {
  const known = lead?.applicants ?? []
  const children = sent.map((child): Applicant => {
    checkDays(child.preferred_plans ?? {}, child.basic_profile.first_name)
    const before = known.find(
      ({ _id, creation_id }) => _id === child._id || (creation_id !== undefined && creation_id === child.creation_id),
    )
    return { ...child, _id: before?._id ?? newId(), state: before?.state ?? 'draft', child_id: before?.child_id }
  })
  if (lead?.lead_submission_payment !== 'paid') return children
  const isKnown = ({ _id }: Applicant) => known.some(child => child._id === _id)
  if (!children.every(isKnown)) throw new Refusal(422, waitsAlready(children.find(isKnown) ?? known[0]!))
  return known.map(child => children.find(({ _id }) => _id === child._id) ?? child)
}

/**
 * The registration that a family has sent already, by the id of its draft. That of the next children goes by one of them,
 * and by another once that one is taken out.
 */
export const sentBefore = (id: string) =>
  school.leads.find(
    ({ creation_id, lead_submission_payment, applicants }) =>
      creation_id === id ||
      (lead_submission_payment === 'unpaid' && applicants.some(child => child.creation_id === id)),
  )

/** The second parent is blank for whoever is alone. */
const addressesOf = (parents: LeadParent[]) =>
  parents.flatMap(({ basic_profile: { email } }) => (email ? email.toLowerCase() : []))

/** Nobody pays for a place on the waiting list twice: says so, if one of these children has one by another registration. */
function whoWaits(children: Applicant[], parents: LeadParent[]) {
  const personOf = ({ basic_profile }: Applicant) => `${nameOf(basic_profile)} ${basic_profile.dob}`.toLowerCase()
  const addresses = addressesOf(parents)
  const waiting = school.leads
    .filter(({ status, lead_submission_payment }) => status === 'active' && lead_submission_payment === 'paid')
    .filter(lead => addressesOf(lead.parents).some(address => addresses.includes(address)))
    .flatMap(({ applicants }) => applicants.filter(({ state }) => state !== 'confirmed'))
    .map(personOf)
  const twice = children.find(child => waiting.includes(personOf(child)))
  return twice && waitsAlready(twice)
}

/** Takes in what a family or the office has filled in. The lead's state and the discount are the school's to decide. */
export function storeLead(sent: Sent | undefined, known?: Lead): Lead {
  if (!sent?.parents?.some(({ basic_profile }) => basic_profile.email))
    throw new Refusal(422, 'A registration needs a parent.')
  const { parents, authorized_pickups = [], invoice_email, discount_code, tour_completion_notes, creation_id } = sent
  const applicants = readApplicants(sent.applicants_attributes, known)
  const waits = known?.lead_submission_payment === 'paid' ? undefined : whoWaits(applicants, parents)
  if (waits) throw new Refusal(422, waits)
  const facts = {
    parents,
    authorized_pickups,
    applicants,
    invoice_email,
    tour_completion_notes,
    discount_code: discountOf(discount_code) ? discount_code : undefined,
  }
  const lead: Lead = known ?? {
    _id: newId(),
    created_at: new Date().toISOString(),
    creation_id,
    status: 'active',
    lead_submission_payment: 'unpaid',
    ...facts,
  }
  if (known) Object.assign(known, facts)
  else school.leads.push(lead)
  tellBoard()
  return lead
}

/** Who pays for a family pays for the children, too, who are still to come. */
export function billLeadsTo(address: string) {
  for (const lead of school.leads) {
    const payer = lead.parents.find(({ basic_profile }) => basic_profile.email.toLowerCase() === address)
    if (!payer) continue
    lead.invoice_email = payer.basic_profile.email
    for (const parent of lead.parents) parent.basic_profile.primary = parent === payer
  }
  tellBoard()
}

/** A lead as the form goes on with it. */
export const showLead = ({ applicants, created_at: _, creation_id: __, lead_submission_payment: ___, ...lead }: Lead) =>
  ({
    ...lead,
    applicants_attributes: applicants,
    discount_type: discountOf(lead.discount_code) || undefined,
  }) satisfies StoredLead

/** Parents with an account find there what they have paid. */
function billPlaces(lead: Lead) {
  const addresses = addressesOf(payersFirst(lead))
  const parent_ids = addresses.flatMap(address => school.people.find(({ email }) => email === address)?._id ?? [])
  if (parent_ids.length === 0) return
  const cost = waitingListFee.toFixed(2)
  const charges = lead.applicants.map(({ basic_profile }) => ({ event: nameOf(basic_profile), cost, quantity: 1 }))
  school.bills.push(paidBill({ tag: 'wait_list', parent_ids, charges }))
}

/** What the places on the waiting list cost; nothing without a child. */
export function waitingList(id: string) {
  const lead = school.leads.find(({ _id }) => _id === id)
  if (!lead || lead.applicants.length === 0) return undefined
  const isPaid = lead.lead_submission_payment === 'paid'
  return {
    title: 'Waiting list',
    amount: (waitingListFee * lead.applicants.length).toFixed(2),
    isPaid,
    // Both parents may have sent the same child before one of them has paid.
    refusal: isPaid ? undefined : whoWaits(lead.applicants, lead.parents),
    payer: payersFirst(lead)[0]!.basic_profile.email,
    pay() {
      lead.lead_submission_payment = 'paid'
      for (const child of lead.applicants) child.state = 'wait_listed'
      billPlaces(lead)
      tellBoard()
    },
  }
}

/** The plan that was chosen for a child; an unfinished form may hold what can't be booked. */
export function planOf({ preferred_plans }: Applicant) {
  try {
    return readPlan(preferred_plans ?? {})
  } catch (refusal) {
    if (refusal instanceof Refusal) return {}
    throw refusal
  }
}

/** Only one of several siblings: of twins the first that was registered. */
function isEldest({ applicants }: Lead, child: Applicant) {
  const born = ({ basic_profile }: Applicant) => basic_profile.dob || '9'
  return applicants.length > 1 && child === [...applicants].sort((a, b) => born(a).localeCompare(born(b)))[0]
}

/** The first bill: a month of the child's plan, less the discounts on its tuition and what its place on the list has cost. */
export function firstMonth(lead: Lead, child: Applicant) {
  const { total_cost, mornings, afternoons, extended_care, special_days } = showCost(planOf(child))
  const parts = {
    Mornings: mornings,
    Afternoons: afternoons,
    'Early birds': extended_care?.early_birds,
    Evenings: extended_care?.evenings,
    'Special days': special_days,
  }
  const tuition = (mornings?.cost ?? 0) + (afternoons?.cost ?? 0)
  const deductions = {
    'Staff discount': (tuition * (discountOf(lead.discount_code) ?? 0)) / 100,
    'Sibling discount': isEldest(lead, child) ? (tuition * siblingDiscount) / 100 : 0,
    'Waiting list fee': waitingListFee,
  }
  const charges: (BillCharge & { event: string; cost: string })[] = []
  for (const [event, part] of Object.entries(parts))
    if (part) charges.push({ event, cost: part.cost.toFixed(2), quantity: part.selected_days.length })
  let left = total_cost
  for (const [event, wanted] of Object.entries(deductions)) {
    const cost = Math.min(wanted, left)
    left -= cost
    if (cost > 0) charges.push({ event, cost: cost.toFixed(2), quantity: 1, remarks: 'deductions' })
  }
  return { charges, amount: sumOf(charges) }
}

const billOf = ({ child_id }: Applicant) =>
  school.bills.find(bill => child_id !== undefined && bill.child_id === child_id && bill.tag === 'enrollment')

function showApplicant(lead: Lead, child: Applicant): LeadRow['students'][number] {
  const { first_name, last_name, dob, stage, start_date } = child.basic_profile
  const bill = billOf(child)
  return {
    _id: child._id,
    name: nameOf({ first_name, last_name }),
    stage,
    state: child.state,
    dob: dob || undefined,
    start_date: start_date || undefined,
    enrollment_payment: bill?.state === 'paid' ? 'paid' : 'unpaid',
    enrollment_fees: bill ? Number(bill.amount) : firstMonth(lead, child).amount,
  }
}

/** A lead as a row of the office's board. It is as far as the first child that isn't confirmed yet. */
export function showLeadRow(lead: Lead): LeadRow {
  const { _id, created_at, status, applicants, parents, lead_submission_payment, tour_completion_notes } = lead
  const last = applicants.length > 0 ? 'confirmed' : 'draft'
  return {
    _id: rowIdOf(_id),
    ref_id: _id,
    created_at,
    status,
    lead_submission_payment,
    tour_completion_notes,
    state: applicants.find(({ state }) => state !== 'confirmed')?.state ?? last,
    students: applicants.map(child => showApplicant(lead, child)),
    parents: parents.map(({ basic_profile: { email, phone, avatar, primary, ...name } }) => ({
      name: nameOf(name),
      email,
      phone,
      avatar,
      primary,
    })),
    discount_records: { discount_type: discountOf(lead.discount_code) || undefined },
    lead_submission_fee: waitingListFee,
  }
}
