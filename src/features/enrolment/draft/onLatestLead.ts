import type { LeadRecord, StoredLead } from '@/core/api/leads'
import { isSame, mergeChanges } from '@/core/utils/mergeChanges'

type Family = Pick<LeadRecord, 'parents' | 'authorized_pickups' | 'applicants_attributes'>

/** A blank second parent is none. */
const familyOf = ({ parents = [], authorized_pickups = [], applicants_attributes = [] }: Partial<Family>): Family => ({
  parents: parents.filter(({ basic_profile }) => basic_profile.email),
  authorized_pickups,
  applicants_attributes,
})

/**
 * What is sent of a draft, with what the office or the family has changed in the lead since this device had it `before`.
 */
export function onLatestLead<Sent extends StoredLead>(sent: Sent, before: Partial<Family>, latest: StoredLead): Sent {
  const [old, now] = [familyOf(before), familyOf(latest)]
  return isSame(old, now) ? sent : { ...sent, ...mergeChanges(old, familyOf(sent), now) }
}
