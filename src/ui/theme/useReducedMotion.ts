import { useSyncExternalStore } from 'react'
import { AccessibilityInfo } from 'react-native'

let isReduced = false
let isWatched = false
const listeners = new Set<() => void>()

function note(isNowReduced: boolean) {
  isReduced = isNowReduced
  for (const listener of listeners) listener()
}

function subscribe(listener: () => void) {
  listeners.add(listener)
  // Asked once for the whole app: in browsers React Native lets go of the wrong one when several people ask.
  if (!isWatched) {
    isWatched = true
    void AccessibilityInfo.isReduceMotionEnabled().then(note)
    AccessibilityInfo.addEventListener('reduceMotionChanged', note)
  }
  return () => void listeners.delete(listener)
}

/** Whether the device asks for less movement on screen. */
export const useReducedMotion = () =>
  useSyncExternalStore(
    subscribe,
    () => isReduced,
    () => isReduced,
  )
