import check from 'lucide/dist/esm/icons/check.mjs'
import { View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { PopupList, type PopupListProps } from '@/ui/menus/PopupList'
import { themed } from '@/ui/theme/theme'
import { AcronymLogo } from './AcronymLogo'

export type Room = {
  name?: string
  /** The one where the child spends its day as a rule. */
  primary?: boolean
  email?: string
}

type SelectRoomProps = Omit<PopupListProps, 'children'> & { rooms: Room[] }

const useStyles = themed(theme => ({
  list: { width: 240, paddingVertical: theme.space(2) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(2),
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(2),
  },
}))

/** Lists the rooms that a child or a person belongs to. */
export function SelectRoom({ rooms, ...list }: SelectRoomProps) {
  const styles = useStyles()
  return (
    <PopupList label="LABEL_ROOMS" {...list} contentStyle={styles.list}>
      {rooms.map((room, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: rooms may share a name, and the list is only read
        <View key={i} role="listitem" style={styles.row}>
          <AcronymLogo text={room.name} />
          <UIText text={room.name} style={{ flex: 1 }} />
          <View testID="roomSelect">
            <LuIcon name={check} color="primary.500" />
          </View>
        </View>
      ))}
    </PopupList>
  )
}
