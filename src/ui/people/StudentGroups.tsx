import { View } from 'react-native'
import type { StudentSummary } from '@/core/api/children'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { ChangeGroupButton } from './ChangeGroupButton'
import { RoomGroup } from './RoomGroup'

type StudentGroupsProps = {
  student: Pick<StudentSummary, 'name' | 'rooms'>
  /** Adds the button that leads to a change, for those who may. */
  onChange?: () => void
}

const useStyles = themed(theme => ({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: theme.space(2) },
  rooms: { flexShrink: 1 },
}))

/** A child's rooms in a table of the office, the default one first. */
export function StudentGroups({ student: { name, rooms }, onChange }: StudentGroupsProps) {
  const styles = useStyles()
  return (
    <View style={styles.line}>
      <View style={styles.rooms}>
        {rooms.length > 0 ? (
          <RoomGroup whose={name} rooms={sortRooms(rooms)} acronymLogoSize="xs" />
        ) : (
          <UIText>-</UIText>
        )}
      </View>
      {onChange && <ChangeGroupButton name={name} onPress={onChange} />}
    </View>
  )
}

const sortRooms = (rooms: StudentSummary['rooms']) =>
  [...rooms].sort((a, b) => Number(b.primary === true) - Number(a.primary === true))
