import type { Applicant, Lead } from '@/core/api/leads'
import { PaymentStatus } from '@/core/enums/events'
import { LeadStatus } from '@/core/enums/leads'

/** How the state of a child of a lead is called; a state that isn't here shows nothing. */
export const leadStatuses = [
  { label: 'Draft', value: LeadStatus.DRAFT },
  { label: 'LABEL_WAITLISTED', value: LeadStatus.WAITLISTED },
  { label: 'LABEL_PROCESSING', value: LeadStatus.PROCESSING },
  { label: 'LABEL_REQUEST_ENROLLMENT', value: LeadStatus.REQUESTED_FOR_ENROLLMENT },
  { label: 'Confirmed', value: LeadStatus.CONFIRMED },
]

/** What has been paid for a child, in CHF: its enrolment, or else its place on the waiting list. */
export function getStudentLeadPaidAmount(
  lead: Pick<Lead, 'lead_submission_payment' | 'lead_submission_fee'>,
  { enrollment_payment, enrollment_fees }: Pick<Applicant, 'enrollment_payment' | 'enrollment_fees'>,
): number | undefined {
  if (enrollment_payment === PaymentStatus.PAID) return enrollment_fees
  return lead.lead_submission_payment === PaymentStatus.PAID ? lead.lead_submission_fee : undefined
}
