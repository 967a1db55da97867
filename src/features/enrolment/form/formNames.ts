import type { LeadChild, LeadPickup } from '@/core/api/leads'
import type { LeadFormDraft } from '@/core/store/leadFormSlice'

// The names under which the half-filled forms about somebody are kept.

/** Only one of the pickup persons has no e-mail yet. */
export const pickupForm = ({ creation_id }: LeadFormDraft, { basic_profile }: LeadPickup) =>
  `pickup ${basic_profile.email ?? ''} of ${creation_id}`

export const childForm = ({ creation_id, _id }: LeadChild) => `child ${creation_id ?? _id}`
export const healthForm = (child: LeadChild) => `health of ${childForm(child)}`
