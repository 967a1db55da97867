import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { AcronymLogo } from './AcronymLogo'
import type { AvatarSize } from './LuAvatar'
import { LuGroupAvatar } from './LuGroupAvatar'
import { type Room, SelectRoom } from './SelectRoom'

type RoomGroupProps = {
  rooms?: Room[]
  /** The child, where many stand below each other. */
  whose?: string
  acronymLogoSize?: AvatarSize
  acronymLogofontSize?: number
}

const useStyles = themed(theme => ({
  // On a card that is a link as a whole, presses beside the badges reach that link.
  line: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2), pointerEvents: 'box-none' },
  primary: { flexShrink: 1, pointerEvents: 'none' },
}))

/** A child's rooms in one line: their badges, which open the whole list, and the name of the default room. */
export function RoomGroup({ rooms = [], whose, acronymLogoSize = 32, acronymLogofontSize }: RoomGroupProps) {
  const styles = useStyles()
  const primary = rooms.find(room => room.primary)
  const text = (own: number) => ({ fontSize: acronymLogofontSize ?? own })
  return (
    <View style={styles.line}>
      {rooms.length > 0 && (
        <SelectRoom
          rooms={rooms}
          trigger={trigger => (
            <LuTouchableOpacity
              {...trigger}
              aria-label={whose && [...rooms.map(({ name }) => translate(name)), whose].join(', ')}
            >
              <LuGroupAvatar max={2} _avatar={{ size: acronymLogoSize }}>
                {rooms.map((room, i) => (
                  <AcronymLogo
                    // biome-ignore lint/suspicious/noArrayIndexKey: rooms may share a name
                    key={i}
                    text={room.name}
                    aria-label={translate(room.name)}
                    fontSize={acronymLogofontSize}
                  />
                ))}
              </LuGroupAvatar>
            </LuTouchableOpacity>
          )}
        />
      )}
      {primary && (
        <View style={styles.primary}>
          <UIText style={text(14)}>
            {`${primary.name ?? ''} `}
            <UIText color="black54" style={text(12)}>
              (Default)
            </UIText>
          </UIText>
        </View>
      )}
    </View>
  )
}
