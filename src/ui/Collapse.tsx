import { useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import type { CollapseProps } from './Collapse.types'
import { useReducedMotion } from './useReducedMotion'

/** Folds its content away and back. What is folded keeps its state, out of reach of keyboards and screen readers. */
export function Collapse({ isOpen, children }: CollapseProps) {
  const isReduced = useReducedMotion()
  const [height, setHeight] = useState<number>()
  const [progress] = useState(() => new Animated.Value(isOpen ? 1 : 0))

  useEffect(() => {
    const movement = Animated.timing(progress, {
      toValue: isOpen ? 1 : 0,
      duration: isReduced ? 0 : 200,
      useNativeDriver: false,
    })
    movement.start()
    return () => movement.stop()
  }, [isOpen, isReduced, progress])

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
