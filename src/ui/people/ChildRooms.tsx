import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { AcronymLogo } from './AcronymLogo'
import { type Room, SelectRoom } from './SelectRoom'

const useStyles = themed(theme => ({
  trigger: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start', gap: theme.space(2) },
  more: {
    minWidth: 24,
    paddingVertical: theme.space(1),
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('primary.50'),
  },
}))

type ChildRoomsProps = {
  rooms: Room[]
  /** Tells one row's button from the others', for those who don't see where it stands. */
  whose: string
  /** How many there are, should only some of them be known. */
  count?: number
}

/** The room where somebody spends the day, in a table of the staff; it opens the list of all their rooms. */
export function ChildRooms({ rooms, whose, count = rooms.length }: ChildRoomsProps) {
  const styles = useStyles()
  const main = rooms.find(room => room.primary) ?? rooms[0]
  if (!main) return <UIText>-</UIText>
  const more = count > 1 && `+${count - 1}`
  return (
    <SelectRoom
      rooms={rooms}
      placement="bottom left"
      trigger={trigger => (
        <LuTouchableOpacity
          {...trigger}
          aria-label={`${ArrayUtils.joinTruthyStrings([main.name, more], ' ')}, ${whose}`}
          style={styles.trigger}
        >
          <AcronymLogo text={main.name} size={24} />
          <UIText text={main.name} numberOfLines={1} style={{ flexShrink: 1 }} />
          {more && (
            <UIText size={12} weight="semiBold" color="primary.800" align="center" style={styles.more}>
              {more}
            </UIText>
          )}
        </LuTouchableOpacity>
      )}
    />
  )
}
