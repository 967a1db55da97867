import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Animated, PanResponder, useWindowDimensions, type ViewStyle } from 'react-native'
import { useReducedMotion } from '@/ui/theme/useReducedMotion'

type LuSwipeableProps = {
  onSwipeLeft: () => void
  onSwipeRight: () => void
  /** So far up from the lower edge of the screen, a drag belongs to what lies there. */
  foot?: number
  children: ReactNode
}

/** How far the content can be pushed without consequence. */
const slack = 50

/** Browsers scroll up and down by themselves, and leave the rest to us. */
const area = { flex: 1, touchAction: 'pan-y', userSelect: 'none' } as ViewStyle

/** Content that can be pushed aside, with a finger or the mouse; it always comes back. */
export function LuSwipeable({ onSwipeLeft, onSwipeRight, foot = 0, children }: LuSwipeableProps) {
  const isReduced = useReducedMotion()
  const [x] = useState(() => new Animated.Value(0))
  const finish = useRef((_travel: number) => {})
  const lowest = useRef(0)
  const { height } = useWindowDimensions()
  useEffect(() => {
    lowest.current = height - foot
    finish.current = travel => {
      if (travel < -slack) onSwipeLeft()
      if (travel > slack) onSwipeRight()
      Animated.timing(x, { toValue: 0, duration: isReduced ? 0 : 200, useNativeDriver: false }).start()
    }
  })

  const [pan] = useState(() => {
    // The responder counts from where it took over; people from where they began.
    let start = 0
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { moveX, dx, dy, y0 }) => {
        start = moveX - dx
        return y0 <= lowest.current && Math.abs(dx) > 8 && Math.abs(dx) > Math.abs(dy)
      },
      onPanResponderMove: (_, { moveX }) => x.setValue(moveX - start),
      onPanResponderRelease: (_, { moveX }) => finish.current(moveX - start),
      onPanResponderTerminationRequest: () => false,
      onPanResponderTerminate: () => finish.current(0),
    })
  })

  return (
    <Animated.View {...pan.panHandlers} style={[area, { transform: [{ translateX: x }] }]}>
      {children}
    </Animated.View>
  )
}
