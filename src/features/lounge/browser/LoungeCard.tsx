import { type ReactNode, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { AppLink } from '@/shell/router/AppLink'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import type { OnPress } from '@/ui/basics/useBusyPress'
import { themed } from '@/ui/theme/theme'

type LoungeCardProps = {
  name: string
  /** Where it leads, or what it does. */
  opens: string | OnPress
  style?: StyleProp<ViewStyle>
  /** Controls in here take presses, all else lets them through to the card. */
  children: ReactNode
}

const useStyles = themed(theme => ({
  card: {
    height: '100%',
    borderWidth: 1,
    borderColor: theme.color('black12'),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
  },
  lit: { borderColor: theme.color('primary.300'), backgroundColor: theme.color('primary.50') },
  pressed: { transform: [{ scale: 0.96 }] },
  // The ring of the focus is drawn around it.
  opener: { position: 'absolute', inset: 0, borderRadius: theme.radius.md },
}))

/** A folder or file that opens as a whole. What opens it lies under the card, as it may not hold other controls. */
export function LoungeCard({ name, opens, style, children }: LoungeCardProps) {
  const styles = useStyles()
  const [isPressed, setPressed] = useState(false)
  const [isHovered, setHovered] = useState(false)
  const opener = {
    'aria-label': name,
    onPressIn: () => setPressed(true),
    onPressOut: () => setPressed(false),
    onHoverIn: () => setHovered(true),
    onHoverOut: () => setHovered(false),
    style: styles.opener,
  }
  return (
    <View testID={name} style={[styles.card, isHovered && styles.lit, isPressed && styles.pressed, style]}>
      {typeof opens === 'string' ? (
        <AppLink href={opens} {...opener} />
      ) : (
        <LuTouchableOpacity onPress={opens} {...opener} />
      )}
      {children}
    </View>
  )
}
