import { useState } from 'react'
import { Animated, View } from 'react-native'
import { useMovement } from '@/ui/theme/useMovement'
import type { CollapseProps } from './Collapse.types'

/** Folds its content away and back. What is folded keeps its state, out of reach of keyboards and screen readers. */
export function Collapse({ isOpen, children }: CollapseProps) {
  const [height, setHeight] = useState<number>()
  const progress = useMovement(isOpen ? 1 : 0)
  return (
    <Animated.View
      aria-hidden={!isOpen}
      style={{
        overflow: 'hidden',
        // What is open from the start has its full height before it has been measured.
        height:
          isOpen && height === undefined
            ? undefined
            : progress.interpolate({ inputRange: [0, 1], outputRange: [0, height ?? 0] }),
      }}
    >
      <View onLayout={event => setHeight(event.nativeEvent.layout.height)}>{children}</View>
    </Animated.View>
  )
}
