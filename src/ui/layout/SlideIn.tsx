import { type ReactNode, useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { useMovement } from '@/ui/theme/useMovement'

/** Brings an area of the staff in from the left when it is entered. */
export function SlideIn({ children }: { children: ReactNode }) {
  const [isIn, setIn] = useState(false)
  useEffect(() => setIn(true), [])
  const way = useMovement(isIn ? 1 : 0)
  const translateX = way.interpolate({ inputRange: [0, 1], outputRange: [-20, 0] })
  return <Animated.View style={{ flex: 1, opacity: way, transform: [{ translateX }] }}>{children}</Animated.View>
}
