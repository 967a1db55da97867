import { type ReactNode, useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { useReducedMotion } from '@/ui/theme/useReducedMotion'
import type { OverlayProps } from './Overlay.types'

/** Brings a layer in, as the browser does. What stands beside its opener is there at once. */
export function Entrance({ at, children }: { at: OverlayProps['at']; children: ReactNode }) {
  const isStill = useReducedMotion() || at === 'free'
  const [way] = useState(() => new Animated.Value(isStill ? 1 : 0))
  useEffect(() => {
    const entrance = Animated.timing(way, { toValue: 1, duration: 200, useNativeDriver: true })
    entrance.start()
    return () => entrance.stop()
  }, [way])
  const translateY = way.interpolate({ inputRange: [0, 1], outputRange: [at === 'bottom' ? 64 : 0, 0] })
  return <Animated.View style={{ flex: 1, opacity: way, transform: [{ translateY }] }}>{children}</Animated.View>
}
