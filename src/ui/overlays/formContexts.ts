import { createContext, use, useEffect } from 'react'

/** Whether a form stands on a layer over the page: its buttons then stay in sight at the foot of that. */
export const OnLayerContext = createContext(false)

/** What the key of a phone's keyboard does that ends the entry. Browsers send forms by themselves. */
export const SendKeyContext = createContext<(() => void) | undefined>(undefined)

/** Keeps the form around from being sent until the function is called that it hands back. */
export const HoldContext = createContext<(() => () => void) | undefined>(undefined)

/** Lets the form around wait for something that belongs into it, such as a file on its way. */
export function useHeldForm(isRunning: boolean) {
  const hold = use(HoldContext)
  useEffect(() => (isRunning ? hold?.() : undefined), [hold, isRunning])
}
