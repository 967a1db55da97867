import { View } from 'react-native'
import type { TeacherSummary } from '@/core/api/users'
import { UserState } from '@/core/enums/users'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { EmailText } from '@/ui/basics/EmailText'
import { ChangeGroupButton } from '@/ui/people/ChangeGroupButton'
import { ChildRooms } from '@/ui/people/ChildRooms'
import { themed } from '@/ui/theme/theme'

type TeacherGroupsProps = { teacher: TeacherSummary; onChange: (teacher: TeacherSummary) => void }

const useStyles = themed(theme => ({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(2),
    // Keeps clear of the icons of the next column.
    paddingRight: theme.space(4),
  },
  groups: { flexShrink: 1, gap: 2 },
  // Below the name, clear of the badge.
  email: { maxWidth: 187, paddingLeft: theme.space(8) },
}))

/** Where a teacher works, and for administrators the way to other groups. */
export function TeacherGroups({ teacher, onChange }: TeacherGroupsProps) {
  const styles = useStyles()
  const { isAdminTypeUser } = useUserAuthority()
  const { name, state, rooms = [], room_count } = teacher
  return (
    <View style={styles.line}>
      <View style={styles.groups}>
        {rooms[0]?.name && (
          <>
            <ChildRooms whose={name} rooms={rooms} count={room_count} />
            <EmailText email={rooms[0].email} size={12} color="black60" numberOfLines={2} style={styles.email} />
          </>
        )}
      </View>
      {isAdminTypeUser && state !== UserState.ARCHIVE && (
        <ChangeGroupButton name={name} onPress={() => onChange(teacher)} />
      )}
    </View>
  )
}
