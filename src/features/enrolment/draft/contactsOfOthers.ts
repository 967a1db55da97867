import type { LeadFormDraft } from '@/core/store/leadFormSlice'

type Family = Pick<LeadFormDraft, 'parents' | 'authorized_pickups'>

/** Where the rest of the family is reached: everybody has an e-mail and a phone of their own. */
export function contactsOfOthers(
  { parents, authorized_pickups }: Family,
  { parentIndex, pickerIndex }: { parentIndex?: number; pickerIndex?: number },
) {
  const others = [
    ...parents.filter((_, i) => i !== parentIndex),
    ...authorized_pickups.filter((_, i) => i !== pickerIndex),
  ].map(({ basic_profile }) => basic_profile)
  return {
    emails: others.flatMap(({ email }) => email || []),
    phones: others.flatMap(({ phone }) => phone || []),
  }
}
