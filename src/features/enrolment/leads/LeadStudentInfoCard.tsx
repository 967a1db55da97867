import { View } from 'react-native'
import type { Applicant } from '@/core/api/leads'
import { LeadStatus } from '@/core/enums/leads'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { UIText } from '@/ui/basics/UIText'
import { StudentInfoCard } from '@/ui/people/StudentInfoCard'

/** A child of a lead, and the day from which it comes to the school. */
export function LeadStudentInfoCard({ student }: { student: Applicant }) {
  const { name, stage, dob, start_date, state } = student
  const hasJoined = state === LeadStatus.CONFIRMED && start_date !== undefined && new Date(start_date) < new Date()
  const label = translate(hasJoined ? 'LABEL_JOINED_DATE' : 'LABEL_EXPECTED_START_DATE')
  return (
    <View style={{ gap: 4 }}>
      <StudentInfoCard name={name} stage={stage} dob={dob} />
      <UIText size={12} color="black60">
        {`${label}: ${start_date ? DateUtils.formatDate(start_date) : '-'}`}
      </UIText>
    </View>
  )
}
