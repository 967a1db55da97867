import type { ComponentProps, ReactNode } from 'react'
import { Platform, Pressable, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native'
import { translate } from '@/core/texts/translate'
import { type OnPress, useBusyPress } from './useBusyPress'

export type LuTouchableOpacityProps = Omit<PressableProps, 'style' | 'children' | 'onPress'> & {
  /** Given as a function, they can show that what a press started is still under way. */
  children?: ReactNode | ((state: { isBusy: boolean }) => ReactNode)
  /** Further presses are ignored until this has ended. */
  onPress?: OnPress
  style?: StyleProp<ViewStyle>
  ref?: ComponentProps<typeof Pressable>['ref']
}

const slop = 10

/**
 * Browsers know no hit slop: there an unseen part of what is pressed reaches beyond its edges. It lies beneath what
 * stands beside it, as each control answers on all that one sees of it, given that nothing between them is a layer of
 * its own: what has a slop is `layerless`, and so is what separates it from a near neighbour.
 */
export const HitSlop = () =>
  Platform.OS === 'web' && <View style={{ position: 'absolute', inset: -slop, zIndex: -1 }} />
export const layerless: ViewStyle = Platform.OS === 'web' ? { zIndex: 'auto' as never } : {}

/** Makes anything pressable: it dims under the finger, which may land up to 10 pixels beside it. */
export function LuTouchableOpacity({ style, children, onPress, ...touchable }: LuTouchableOpacityProps) {
  const { isBusy, press } = useBusyPress(onPress)
  return (
    <Pressable
      role="button"
      hitSlop={slop}
      aria-busy={isBusy}
      {...touchable}
      aria-label={touchable['aria-label'] && translate(touchable['aria-label'])}
      // Without one, a press belongs to what lies around it.
      onPress={onPress ? press : undefined}
      style={({ pressed }) => [layerless, { justifyContent: 'center', opacity: pressed || isBusy ? 0.6 : 1 }, style]}
    >
      {!touchable.disabled && <HitSlop />}
      {typeof children === 'function' ? children({ isBusy }) : children}
    </Pressable>
  )
}
