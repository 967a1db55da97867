import type { ReactNode } from 'react'
import { Pressable, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native'
import { translate } from '@/core/texts/translate'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'
import { useClearOfNotices } from './clearOfNotices'
import { UIText } from './UIText'
import { type OnPress, useBusyPress } from './useBusyPress'

type StyledFabProps = Omit<PressableProps, 'style' | 'children' | 'onPress'> & {
  /** Further presses are ignored until this has ended. */
  onPress?: OnPress
  icon: ReactNode
  /** What it does. */
  'aria-label': string
  /** Shows the name beside the disc. */
  isLabelled?: boolean
  /** Its place in what surrounds it. */
  bottom?: ViewStyle['bottom']
  right?: ViewStyle['right']
  bgColor?: ColorToken
  style?: StyleProp<ViewStyle>
}

const useStyles = themed(theme => ({
  button: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(4),
    borderRadius: theme.radius.full,
  },
  disc: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    // Shows itself where the device chooses the colours, and takes the ground away.
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: theme.radius.full,
    ...theme.shadow(3),
  },
  label: { textTransform: 'uppercase' },
}))

/** The round button that floats over a screen. */
export function StyledFab({
  icon,
  isLabelled,
  bottom = 0,
  right = 0,
  bgColor = 'white',
  style,
  onPress,
  ...button
}: StyledFabProps) {
  const theme = useTheme()
  const styles = useStyles()
  const { isBusy, press } = useBusyPress(onPress)
  return (
    <Pressable
      ref={useClearOfNotices()}
      role="button"
      aria-busy={isBusy}
      {...button}
      aria-label={translate(button['aria-label'])}
      onPress={press}
      style={({ pressed }) => [styles.button, { bottom, right, opacity: pressed || isBusy ? 0.8 : 1 }, style]}
    >
      {isLabelled && (
        <UIText text={button['aria-label']} size={12} weight="semiBold" color="primary.700" style={styles.label} />
      )}
      <View style={[styles.disc, { backgroundColor: theme.color(bgColor) }]}>{icon}</View>
    </Pressable>
  )
}
