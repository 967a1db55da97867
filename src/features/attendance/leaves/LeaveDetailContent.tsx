import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import note from 'lucide/dist/esm/icons/sticky-note.mjs'
import user from 'lucide/dist/esm/icons/user.mjs'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { Leave } from '@/core/api/leaves'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { StringUtils } from '@/core/utils/StringUtils'
import { LeaveType } from '@/features/attendance/parts/LeaveType'
import { UIText } from '@/ui/basics/UIText'
import { Attachments } from '@/ui/files/Attachments'
import { IconSection } from '@/ui/layout/IconSection'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  content: { gap: theme.space(6) },
  person: { flexDirection: 'row', alignItems: 'center', gap: theme.space(3) },
}))

/** Who stays at home and why, who says so, and what came with the notice. */
export function LeaveDetailContent({ leave }: { leave: Leave }) {
  const styles = useStyles()
  const { student, rooms = [], applied_by, type, reason = '-', attachment } = leave
  const classes = rooms.map(({ name }) => name).join(', ') || '-'
  return (
    <View style={styles.content}>
      <Person name={student?.name} photo={student?.avatar?.url}>
        {`${translate('LABEL_AGE_GROUP')}: ${nameValue(student?.stage)}  |  ${translate('LABEL_CLASS')}: ${classes}`}
      </Person>
      <IconSection icon={user} title="LABEL_APPLIED_BY">
        <Person name={applied_by?.name} photo={applied_by?.avatar?.url}>
          {applied_by?.email}
        </Person>
      </IconSection>
      <IconSection icon={calendar} title="LABEL_LEAVE_TYPE">
        <LeaveType type={type} />
      </IconSection>
      <IconSection icon={note} title="LABEL_NOTES">
        <UIText>{reason}</UIText>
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

function Person({ name, photo, children }: { name?: string; photo?: string; children: ReactNode }) {
  const styles = useStyles()
  return (
    <View style={styles.person}>
      <LuAvatar source={photo}>{StringUtils.initial(name ?? '')}</LuAvatar>
      <View style={{ flexShrink: 1 }}>
        <UIText weight="semiBold">{name}</UIText>
        <UIText size={12} color="black60">
          {children}
        </UIText>
      </View>
    </View>
  )
}
