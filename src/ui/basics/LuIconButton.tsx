import { Pressable, type PressableProps } from 'react-native'
import { translate } from '@/core/texts/translate'
import { useTheme } from '@/ui/theme/theme'
import { isLit } from './LuButton'
import { LuIcon } from './LuIcon'
import type { IconShape } from './LuIcon.types'

type LuIconButtonProps = Omit<PressableProps, 'style'> & {
  icon: IconShape
  iconSize?: number
  /** Shows that what it leads to is in force, such as a filter. */
  isOn?: boolean
  /** What it does, and to whom. */
  'aria-label': string
}

/** A square button that shows an icon alone. */
export function LuIconButton({ icon, iconSize = 18, isOn = false, ...button }: LuIconButtonProps) {
  const theme = useTheme()
  return (
    <Pressable
      role="button"
      {...button}
      aria-label={translate(button['aria-label'])}
      style={state => ({
        alignItems: 'center',
        justifyContent: 'center',
        padding: 12,
        borderWidth: 1,
        borderRadius: theme.radius.sm,
        borderColor: theme.color(isOn || isLit(state) ? 'primary.500' : 'black12'),
        backgroundColor: theme.color(isLit(state) ? 'primary12' : 'primary24'),
      })}
    >
      <LuIcon name={icon} size={iconSize} color={isOn ? 'primary.500' : 'black48'} />
    </Pressable>
  )
}
