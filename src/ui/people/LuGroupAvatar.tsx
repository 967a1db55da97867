import { Children, cloneElement, type ReactElement, type ReactNode } from 'react'
import { View, type ViewProps } from 'react-native'
import { themed } from '@/ui/theme/theme'
import { type AvatarSize, avatarWidth, LuAvatar } from './LuAvatar'

type LuGroupAvatarProps = ViewProps & {
  /** So many are drawn; one more circle tells how many are left. */
  max?: number
  /** What all avatars have in common; what one has itself wins. */
  _avatar?: { size?: AvatarSize }
  children?: ReactNode
}

const useStyles = themed(theme => ({
  group: { flexDirection: 'row', alignItems: 'center' },
  ring: { borderWidth: 2, borderColor: theme.color('white'), borderRadius: theme.radius.full },
}))

/** Avatars that overlap, for the few people or rooms that belong to one thing. */
export function LuGroupAvatar({ max, _avatar, children, style, ...group }: LuGroupAvatarProps) {
  const styles = useStyles()
  const avatars = Children.toArray(children) as ReactElement<{ size?: AvatarSize }>[]
  const shown = avatars.slice(0, max).map(avatar => cloneElement(avatar, { ..._avatar, ...avatar.props }))
  const hidden = avatars.length - shown.length
  if (hidden > 0) {
    shown.push(
      <LuAvatar key="more" size={shown[0]?.props.size} bgColor="primary.50" aria-label={`${hidden} more`}>
        {`+${hidden}`}
      </LuAvatar>,
    )
  }
  return (
    <View {...group} style={[styles.group, style]}>
      {shown.map((avatar, i) => (
        <View
          key={avatar.key}
          style={[styles.ring, i > 0 && { marginLeft: -avatarWidth(avatar.props.size ?? 'md') / 3 }]}
        >
          {avatar}
        </View>
      ))}
    </View>
  )
}
