import type { ComponentProps } from 'react'
import { Platform, Pressable, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native'

import { translate } from '@/core/texts/translate'
export type LuTouchableOpacityProps = Omit<PressableProps, 'style' | 'children'> & {
  children?: ComponentProps<typeof View>['children']
  style?: StyleProp<ViewStyle>
  ref?: ComponentProps<typeof Pressable>['ref']
}

const slop = 10

/** Browsers know no hit slop: there an unseen part of what is pressed reaches beyond its edges. */
export const HitSlop = () => Platform.OS === 'web' && <View style={{ position: 'absolute', inset: -slop }} />

/** Makes anything pressable: it dims under the finger, which may land up to 10 pixels beside it. */
export function LuTouchableOpacity({ style, children, ...touchable }: LuTouchableOpacityProps) {
  return (
    <Pressable
      role="button"
      hitSlop={slop}
      {...touchable}
      aria-label={touchable['aria-label'] && translate(touchable['aria-label'])}
      style={({ pressed }) => [{ justifyContent: 'center', opacity: pressed ? 0.6 : 1 }, style]}
    >
      <HitSlop />
      {children}
    </Pressable>
  )
}
