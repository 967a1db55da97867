import { randomBytes } from 'node:crypto'
import type { CheckoutRequest } from '../src/core/api/payments.ts'
import type { User } from '../src/core/api/users.ts'
import { seedBills } from './seeds/bills.mts'
import { seedCamps } from './seeds/camps.mts'
import { seedChildren, seedHealthCategories } from './seeds/children.mts'
import { seedEvents } from './seeds/events.mts'
import { seedEventTypes } from './seeds/eventTypes.mts'
import { seedExtraCare, seedVouchers, type VoucherPack } from './seeds/extraCare.mts'
import { seedFiles } from './seeds/files.mts'
import { seedConfirmedEmails, seedContractMails, seedLeads } from './seeds/leads.mts'
import { seedLeaves } from './seeds/leaves.mts'
import { seedLounge } from './seeds/lounge.mts'
import { seedLunches } from './seeds/lunches.mts'
import { seedNotices } from './seeds/notices.mts'
import { seedParents } from './seeds/parents.mts'
import { seedDoorPins, seedPeople, withoutAccount } from './seeds/people.mts'
import { seedPermissions, seedRoles } from './seeds/permissions.mts'
import { seedPlanRequests } from './seeds/planRequests.mts'
import { seedRooms } from './seeds/rooms.mts'
import { seedStays } from './seeds/stays.mts'
import { seedSlots, seedTourMails, seedTours } from './seeds/tours.mts'

export type Mail = { to: string; subject: string; text: string }

/** `payer` is the address of whoever pays online. */
export type Payment = {
  request: CheckoutRequest
  /** What its window shows, and nothing else is taken. */
  amount: string
  state: 'PENDING' | 'FULFILL' | 'FAILED'
  payer: string
}

/** Has signs that an address must encode. */
export const newDoorCode = () => `Oakvane+${randomBytes(12).toString('base64')}=`

function seed() {
  const children = seedChildren()
  const known = seedPeople()
  const people = [...known, ...seedParents(children, known)]
  const roles = seedRoles()
  const leaves = seedLeaves(children)
  const vouchers = seedVouchers()
  const bills = seedBills(children, vouchers[0]!)
  const planRequests = seedPlanRequests(children)
  const lunches = seedLunches(children)
  const eventTypes = seedEventTypes()
  const events = seedEvents(children, eventTypes)
  const { bills: campBills, ...camps } = seedCamps(children)
  const { bills: extraDayBills, ...extraCare } = seedExtraCare(children)
  const { files, ...lounge } = seedLounge()
  const leads = seedLeads()
  const tours = seedTours()
  return {
    people,
    roles,
    /** By the ids of roles and of people. */
    permissions: seedPermissions(roles, people),
    children,
    leaves,
    stays: seedStays(children, leaves, people),
    /** The newest first. */
    planRequests,
    lunches,
    eventTypes,
    events,
    doorCode: newDoorCode(),
    bills: [...bills, ...campBills, ...extraDayBills],
    ...camps,
    ...extraCare,
    vouchers,
    /** What has been ordered of hours, paid or not, by the id under which it is paid. */
    purchases: new Map<string, { child_id: string; pack: VoucherPack; quantity: number; isPaid: boolean }>(),
    /** Online payments by their ids. */
    payments: new Map<string, Payment>(),
    rooms: seedRooms(),
    healthCategories: seedHealthCategories(),
    notices: seedNotices({ children, planRequests, lunches, events, extraDays: extraCare.extraDays, leads, tours }),
    leads,
    tours,
    slots: seedSlots(tours),
    confirmedEmails: seedConfirmedEmails(),
    /** The address that each link in a mail confirms. */
    confirmations: new Map<string, string>(),
    mails: [...seedContractMails(leads), ...seedTourMails(tours)] as Mail[],
    lounge,
    files: new Map([...seedFiles(), ...files]),
    /** Who holds which session token. */
    sessions: new Map<string, User['_id']>(),
    /** Passwords that people have set themselves. */
    passwords: new Map<User['_id'], string>(),
    /** Links in mails that set a password, each good for once. */
    passwordLinks: new Map<string, { userId: User['_id']; kind: 'reset' | 'invitation' }>(),
    doorPins: seedDoorPins(),
    withoutAccount: withoutAccount(),
  }
}

/** All records of the school. They live in memory and begin anew at each start. */
export const school = seed()

/** Begins anew. Whoever is signed in stays so, and the code that hangs at the door stays good. */
export const resetSchool = () => Object.assign(school, seed(), { sessions: school.sessions, doorCode: school.doorCode })
