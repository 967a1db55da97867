import type { LeadPickup } from '@/core/api/leads'
import type { LeadFormDraft } from '@/core/store/leadFormSlice'

/** The name under which the half-filled form of a pickup person is kept. Only one of them has no e-mail yet. */
export const pickupForm = ({ creation_id }: LeadFormDraft, { basic_profile }: LeadPickup) =>
  `pickup ${basic_profile.email ?? ''} of ${creation_id}`
