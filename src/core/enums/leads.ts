/** How far a child has got on its way into the school. */
export const LeadStatus = {
  DRAFT: 'draft',
  WAITLISTED: 'wait_listed',
  /** Its family has been sent the contract. */
  PROCESSING: 'processing',
  REQUESTED_FOR_ENROLLMENT: 'requested_for_enrollment',
  CONFIRMED: 'confirmed',
} as const
export type LeadStatus = (typeof LeadStatus)[keyof typeof LeadStatus]
