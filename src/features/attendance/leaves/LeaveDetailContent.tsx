import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import note from 'lucide/dist/esm/icons/sticky-note.mjs'
import user from 'lucide/dist/esm/icons/user.mjs'
import { View } from 'react-native'
import type { Leave } from '@/core/api/leaves'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { ownEmail } from '@/core/utils/ownEmail'
import { LeaveType } from '@/features/attendance/parts/LeaveType'
import { UIText } from '@/ui/basics/UIText'
import { Attachments } from '@/ui/files/Attachments'
import { IconSection } from '@/ui/layout/IconSection'
import { Person } from '@/ui/people/Person'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  content: { gap: theme.space(6) },
}))

/** Who stays at home and why, who says so, and what came with the notice. */
export function LeaveDetailContent({ leave }: { leave: Leave }) {
  const styles = useStyles()
  const { student, rooms = [], applied_by, type, reason, attachment } = leave
  const classes = rooms.map(({ name }) => name).join(', ') || '-'
  return (
    <View style={styles.content}>
      <Person
        size="md"
        name={student?.name}
        photo={student?.avatar?.url}
        about={`${translate('LABEL_AGE_GROUP')}: ${nameValue(student?.stage)}  |  ${translate('LABEL_CLASS')}: ${classes}`}
      />
      <IconSection icon={user} title="LABEL_APPLIED_BY">
        <Person size="md" name={applied_by?.name} photo={applied_by?.avatar?.url} about={ownEmail(applied_by?.email)} />
      </IconSection>
      <IconSection icon={calendar} title="LABEL_LEAVE_TYPE">
        <LeaveType type={type} />
      </IconSection>
      <IconSection icon={note} title="LABEL_NOTES">
        <UIText>{reason || '-'}</UIText>
      </IconSection>
      <Attachments
        attachments={(attachment ?? []).map((file, i) => ({
          ...file,
          file_name: file.file_name || `Attachment ${i + 1}`,
        }))}
      />
    </View>
  )
}
