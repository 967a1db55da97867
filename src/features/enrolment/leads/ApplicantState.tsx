import type { Applicant, Lead } from '@/core/api/leads'
import { LeadStatus } from '@/core/enums/leads'
import { translate } from '@/core/texts/translate'
import { StateChip } from '@/features/enrolment/board/StateChip'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { leadStatuses } from './leadRecords'

export type ChangeLeadState = (state: LeadStatus, lead: Lead, student: Applicant) => void

type ApplicantStateProps = { lead: Lead; student: Applicant; onChange: ChangeLeadState }

const offer = [{ label: 'LABEL_PROCESSING', value: LeadStatus.PROCESSING }]

/** How far a child has got. From the waiting list the office leads it on; the other steps are its family's. */
export function ApplicantState({ lead, student, onChange }: ApplicantStateProps) {
  const { currentUserHasPermission } = useUserAuthority()
  const { state, name } = student
  const label = translate(leadStatuses.find(({ value }) => value === state)?.label)
  return (
    <StateChip
      aria-label={`${label}: ${name}`}
      triggerChild={label}
      backgroundColor={state === LeadStatus.REQUESTED_FOR_ENROLLMENT ? 'gray32' : undefined}
      value={state}
      items={state === LeadStatus.WAITLISTED ? offer : []}
      disabled={lead.status === 'archived' || !currentUserHasPermission(['lead.update'])}
      onChange={next => onChange(next as LeadStatus, lead, student)}
    />
  )
}
