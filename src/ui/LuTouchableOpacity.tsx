import type { ComponentProps } from 'react'
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native'

export type LuTouchableOpacityProps = Omit<PressableProps, 'style'> & {
  style?: StyleProp<ViewStyle>
  ref?: ComponentProps<typeof Pressable>['ref']
}

/** Makes anything pressable: it dims under the finger, which may land up to 10 pixels beside it. */
export function LuTouchableOpacity({ style, ...touchable }: LuTouchableOpacityProps) {
  return (
    <Pressable
      role="button"
      hitSlop={10}
      {...touchable}
      style={({ pressed }) => [{ justifyContent: 'center', opacity: pressed ? 0.6 : 1 }, style]}
    />
  )
}
