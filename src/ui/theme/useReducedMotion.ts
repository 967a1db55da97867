import { useEffect, useState } from 'react'
import { AccessibilityInfo } from 'react-native'

/** Whether the device asks for less movement on screen. */
export function useReducedMotion() {
  const [isReduced, setReduced] = useState(false)
  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(setReduced)
    const change = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced)
    return () => change.remove()
  }, [])
  return isReduced
}
