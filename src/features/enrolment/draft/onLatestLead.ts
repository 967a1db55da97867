import type { LeadParent, LeadRecord, StoredLead } from '@/core/api/leads'
import { isSame, mergeChanges } from '@/core/utils/mergeChanges'

type Family = Pick<LeadRecord, 'parents' | 'authorized_pickups' | 'applicants_attributes'>

/** A blank second parent is none. */
const familyOf = ({ parents = [], authorized_pickups = [], applicants_attributes = [] }: StoredLead): Family => ({
  parents: parents.filter(({ basic_profile }) => basic_profile.email),
  authorized_pickups,
  applicants_attributes,
})

/** The parents, and who of them gets the invoices: the lead says it twice. */
export const withPayer = (parents: LeadParent[], invoice_email = '') => ({
  invoice_email,
  parents: parents.map(({ basic_profile }) => ({
    basic_profile: { ...basic_profile, primary: basic_profile.email === invoice_email },
  })),
})

/** The place of who pays: whoever corrects an address hasn't chosen somebody else. */
const payerIn = ({ parents }: Family, { invoice_email }: StoredLead) =>
  parents.findIndex(({ basic_profile }) => basic_profile.email === invoice_email)

/**
 * What is sent of a draft, with what the office or the family has changed in the lead since this device had it `before`.
 */
export function onLatestLead<Sent extends StoredLead>(sent: Sent, before: StoredLead, latest: StoredLead): Sent {
  const [old, own, now] = [familyOf(before), familyOf(sent), familyOf(latest)]
  const [oldPayer, ownPayer, nowPayer] = [payerIn(old, before), payerIn(own, sent), payerIn(now, latest)]
  if (isSame(old, now) && oldPayer === nowPayer) return sent
  const family = mergeChanges(old, own, now)
  const payer = family.parents[mergeChanges(oldPayer, ownPayer, nowPayer)] ?? family.parents[0]
  return { ...sent, ...family, ...withPayer(family.parents, payer?.basic_profile.email) }
}
