import { ActivityIndicator, Pressable, type PressableProps } from 'react-native'
import { translate } from '@/core/texts/translate'
import { useTheme } from '@/ui/theme/theme'
import { isLit } from './LuButton'
import { LuIcon } from './LuIcon'
import type { IconShape } from './LuIcon.types'
import { type OnPress, useBusyPress } from './useBusyPress'

type LuIconButtonProps = Omit<PressableProps, 'style' | 'onPress'> & {
  /** The button stays busy until this has ended. */
  onPress?: OnPress
  icon: IconShape
  iconSize?: number
  /** Shows that what it leads to is in force, such as a filter. */
  isOn?: boolean
  /** What it does, and to whom. */
  'aria-label': string
}

/** A square button that shows an icon alone. */
export function LuIconButton({ icon, iconSize = 18, isOn = false, onPress, ...button }: LuIconButtonProps) {
  const theme = useTheme()
  const { isBusy, press } = useBusyPress(onPress)
  return (
    <Pressable
      role="button"
      aria-busy={isBusy}
      {...button}
      aria-label={translate(button['aria-label'])}
      onPress={press}
      style={state => ({
        alignItems: 'center',
        justifyContent: 'center',
        padding: 12,
        borderWidth: 1,
        borderRadius: theme.radius.sm,
        borderColor: theme.color(isOn || isLit(state) ? 'primary.600' : 'black12'),
        backgroundColor: theme.color(isLit(state) ? 'primary12' : 'primary24'),
      })}
    >
      {isBusy ? (
        <ActivityIndicator size={iconSize} color={theme.color('primary.600')} aria-label="Loading" />
      ) : (
        <LuIcon name={icon} size={iconSize} color={isOn ? 'primary.600' : 'black48'} />
      )}
    </Pressable>
  )
}
