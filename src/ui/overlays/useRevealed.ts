import { createContext, use, useEffect, useEffectEvent, useRef } from 'react'
import type { HostInstance } from 'react-native'

/** Of the `OverlayBody` around the caller: scrolls it until an element can be seen. */
export const RevealContext = createContext<(element: HostInstance | null) => void>(() => {})

/**
 * The ref for what a choice has brought into a dialog, panel or sheet, out of view. It comes into view as soon as there is
 * a `change`, and with every other one:
 *
 *   const hours = useRevealed(chosenDay)
 *   <View ref={hours}> …
 */
export function useRevealed(change: unknown) {
  const element = useRef<HostInstance>(null)
  const reveal = use(RevealContext)
  const show = useEffectEvent(() => reveal(element.current))
  useEffect(() => {
    if (change) show()
  }, [change])
  return element
}
