import { createContext, use, useCallback, useEffect, useMemo, useState } from 'react'

type Sending = {
  /** Sends the form, as Enter does. */
  send: () => unknown
  /** Something that belongs into the form is still under way. */
  isHeld: boolean
  hold: (change: 1 | -1) => void
  /** What the return key of a phone’s keyboard does in a text field. */
  onReturn?: () => unknown
}

/** Of the `FormArea` around the caller. */
export const SendingContext = createContext<Sending>({ send() {}, isHeld: false, hold() {} })

/** Holds the form around the caller back for as long as something runs that it would go without, such as an upload. */
export function useHold(isRunning: boolean) {
  const { hold } = use(SendingContext)
  useEffect(() => {
    if (!isRunning) return
    hold(1)
    return () => hold(-1)
  }, [isRunning, hold])
}

/** What a `FormArea` hands to those within. */
export function useSending(send: () => unknown, returnSends = false): Sending {
  const [held, setHeld] = useState(0)
  const hold = useCallback((change: 1 | -1) => setHeld(count => count + change), [])
  const isHeld = held > 0
  return useMemo(() => {
    const sendNow = () => !isHeld && send()
    return { send: sendNow, isHeld, hold, onReturn: returnSends ? sendNow : undefined }
  }, [send, returnSends, isHeld, hold])
}
