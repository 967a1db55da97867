import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { useReducedMotion } from './useReducedMotion'

/** A value that moves to each new target, and is there at once where less movement is asked for. */
export function useMovement(target: number, duration = 200, easing?: (time: number) => number) {
  const isReduced = useReducedMotion()
  const [value] = useState(() => new Animated.Value(target))
  useEffect(() => {
    const movement = Animated.timing(value, {
      toValue: target,
      duration: isReduced ? 0 : duration,
      easing,
      useNativeDriver: false,
    })
    movement.start()
    return () => movement.stop()
  }, [target, duration, easing, isReduced, value])
  return value
}
