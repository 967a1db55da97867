import { useRef, useState } from 'react'
import type { GestureResponderEvent } from 'react-native'

/** What a press starts; a promise tells when it has ended. */
export type OnPress = ((event: GestureResponderEvent) => unknown) | null

/** Makes a control busy, and deaf to further presses, until what the last one started has ended. */
export function useBusyPress(onPress?: OnPress) {
  // Kept beside the drawn state, as a second press can arrive before the control is drawn anew.
  const isTaken = useRef(false)
  const [isBusy, setBusy] = useState(false)

  async function press(event: GestureResponderEvent) {
    if (isTaken.current) return
    const started = onPress?.(event) as PromiseLike<unknown> | undefined
    if (typeof started?.then !== 'function') return
    isTaken.current = true
    setBusy(true)
    try {
      await started
    } finally {
      isTaken.current = false
      setBusy(false)
    }
  }

  return { isBusy, press }
}
