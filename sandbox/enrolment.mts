import { randomUUID } from 'node:crypto'
import type { LeadPerson } from '../src/core/api/leads.ts'
import type { User } from '../src/core/api/users.ts'
import { issueBill } from './bills.mts'
import { nameOf } from './families.mts'
import { firstMonth, planOf, tellBoard } from './leads.mts'
import { giveRole, newPin, takeIn } from './people.mts'
import { Refusal } from './rest.mts'
import { mailPasswordLink } from './routes/passwords.mts'
import { school } from './school.mts'
import { monthOf, storeBill } from './seeds/bills.mts'
import type { BookedPlan } from './seeds/care.mts'
import type { Child } from './seeds/children.mts'
import { idOf } from './seeds/ids.mts'
import { type Applicant, contractMail, type Lead, payersFirst } from './seeds/leads.mts'
import { roleId } from './seeds/people.mts'
import { optionById } from './seeds/planOptions.mts'

// The way of a child from the waiting list into the school.

function applicantById(id: string): { lead: Lead; child: Applicant } {
  for (const lead of school.leads) {
    const child = lead.applicants.find(({ _id }) => _id === id)
    if (child) return { lead, child }
  }
  throw new Refusal(404, 'There is no such child.')
}

/** Offers a child a place from a day on: its family gets the contract. */
export function offerPlace(id: string, start_date: string) {
  const { lead, child } = applicantById(id)
  // The same offer may come twice, as after a lost answer.
  if (child.state === 'processing' && child.basic_profile.start_date === start_date) return
  if (lead.status === 'archived') throw new Refusal(422, 'This family is in the archive.')
  if (child.state !== 'wait_listed')
    throw new Refusal(422, `${nameOf(child.basic_profile)} isn’t on the waiting list any more.`)
  child.state = 'processing'
  child.basic_profile.start_date = start_date
  school.mails.push(contractMail(lead, child))
  tellBoard()
}

/** A family in the archive has no open offer. */
const isOpen = (lead: Lead, { state }: Applicant) => state === 'processing' && lead.status === 'active'

/** What the family reads before it signs. */
export function readContract(id: string) {
  const { lead, child } = applicantById(id)
  const { charges, amount } = firstMonth(lead, child)
  return {
    name: nameOf(child.basic_profile),
    start: child.basic_profile.start_date,
    charges,
    amount: amount.toFixed(2),
    isOpen: isOpen(lead, child),
    isSigned: child.state === 'confirmed',
  }
}

/** The person of that address, or a new one with what the family has told. */
function personFor({ avatar, email, ...profile }: LeadPerson, role: 'parent' | 'authorized_pickup', lead: Lead): User {
  // Whoever comes to the door needs no address. The siblings' people are the same.
  const address = (email || `migrated+${idOf(`${nameOf(profile)} of ${lead._id}`)}@oakvane.test`).toLowerCase()
  const known = school.people.find(person => person.email === address)
  if (known) {
    // A guest of the camps, or whoever has only collected children so far.
    if (role === 'parent' && ['guest_user', 'authorized_pickup'].includes(known.role.name)) giveRole(known, role)
    return known
  }
  const person: User = {
    _id: idOf(`${address} ${Math.random()}`),
    email: address,
    state: 'active',
    role: { _id: roleId(role), name: role },
    profile: { addresses: [], ...profile, avatar, attendance_pin_code: newPin() } as User['profile'],
  }
  takeIn(person)
  return person
}

/** Nobody is invited for each of their children. */
function invite(person: User) {
  const isInvited = [...school.passwordLinks.values()].some(({ userId }) => userId === person._id)
  if (school.withoutAccount.has(person._id) && !isInvited) mailPasswordLink(person, 'invitation')
}

/** With the contract signed, the child is one of the school's, and its family gets the first bill. */
export function signContract(id: string) {
  const { lead, child } = applicantById(id)
  if (child.state === 'confirmed') return
  if (!isOpen(lead, child)) throw new Refusal(422, 'This contract is no longer valid.')
  const parents = payersFirst(lead)
    .filter(({ basic_profile }) => basic_profile.email)
    .map(({ basic_profile: { primary: _, ...profile } }) => personFor(profile, 'parent', lead))
  const pickups = lead.authorized_pickups.map(({ basic_profile }) =>
    personFor(basic_profile, 'authorized_pickup', lead),
  )
  const enrolled = enrol(child, parents, pickups)
  school.children.push(enrolled)
  child.child_id = enrolled._id
  child.state = 'confirmed'
  billFirstMonth(lead, child, enrolled)
  for (const parent of parents) invite(parent)
  tellBoard()
}

function enrol(applicant: Applicant, parents: User[], pickups: User[]): Child {
  const { custody_emails = [], addresses: _, ...basic_profile } = applicant.basic_profile
  const { mornings, ...plan } = planOf(applicant)
  const custodians = parents.filter(({ email }) => custody_emails.some(own => own.toLowerCase() === email))
  return {
    _id: idOf(randomUUID()),
    ref_id: idOf(randomUUID()),
    state: 'active',
    basic_profile,
    memberships: [],
    health_profiles: (applicant.health_profiles ?? []).map(concern => ({
      ...concern,
      _id: concern._id ?? idOf(randomUUID()),
    })),
    parent_ids: parents.map(({ _id }) => _id),
    custody: custodians.map(({ _id }) => ({ _id })),
    pickup_ids: [...new Set(pickups.map(({ _id }) => _id))],
    care: { plan: mornings && ({ mornings, ...plan } satisfies BookedPlan), activities: [], isFreeToday: false },
    plan_category_id: mornings && optionById(mornings.option_id)?.category_id,
  }
}

function billFirstMonth(lead: Lead, applicant: Applicant, { _id: child_id, parent_ids, basic_profile }: Child) {
  const { charges, amount } = firstMonth(lead, applicant)
  const month = monthOf(basic_profile.start_date!)
  // Nobody gets a bill for nothing.
  if (amount > 0) issueBill(storeBill({ tag: 'enrollment', child_id, parent_ids, month, charges }))
}
