import chevronLeft from 'lucide/dist/esm/icons/chevron-left.mjs'
import chevronRight from 'lucide/dist/esm/icons/chevron-right.mjs'
import { Pressable } from 'react-native'
import { type ColorToken, useTheme } from '@/ui/theme/theme'
import { disabledInPlace } from './disabledInPlace'
import { isLit } from './LuButton'
import { LuIcon } from './LuIcon'

type ArrowButtonProps = {
  to: 'left' | 'right'
  'aria-label': string
  testID: string
  isDisabled?: boolean
  onPress: () => void
  color: ColorToken
  disabledColor: ColorToken
}

/** Leads to the day, month or year before or after. */
export function ArrowButton({ to, isDisabled = false, onPress, color, disabledColor, ...button }: ArrowButtonProps) {
  const theme = useTheme()
  return (
    <Pressable
      role="button"
      {...button}
      {...disabledInPlace(isDisabled)}
      onPress={() => isDisabled || onPress()}
      style={state => ({
        // Its whole face answers, also where a neighbour reaches beyond its own edges.
        zIndex: 1,
        width: 44,
        flexShrink: 1,
        height: 44,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: theme.radius.full,
        backgroundColor: isLit(state) && !isDisabled ? theme.color('primary.50') : undefined,
      })}
    >
      <LuIcon name={to === 'left' ? chevronLeft : chevronRight} size={20} color={isDisabled ? disabledColor : color} />
    </Pressable>
  )
}
