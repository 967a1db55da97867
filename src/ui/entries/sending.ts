import { createContext, use, useCallback, useEffect, useEffectEvent, useLayoutEffect, useMemo, useState } from 'react'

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
  // From the moment at which somebody sees that it runs.
  useLayoutEffect(() => {
    if (!isRunning) return
    hold(1)
    return () => hold(-1)
  }, [isRunning, hold])
}

/** What nobody finds again when the page goes before the school has it, such as a file. */
const onTheWay = new Set<Promise<unknown>>()
export const isAnythingOnTheWay = () => onTheWay.size > 0

/** Has “Log out” and a reload ask before they take what is being sent. */
export async function keepOnTheWay<Result>(work: Promise<Result>) {
  onTheWay.add(work)
  try {
    return await work
  } finally {
    onTheWay.delete(work)
  }
}

/** What a `FormArea` hands to those within. `leadToError` comes once the fields show why the form wasn't sent. */
export function useSending(onSubmit: () => unknown, leadToError: () => void, returnSends = false): Sending {
  const [held, setHeld] = useState(0)
  const hold = useCallback((change: 1 | -1) => setHeld(count => count + change), [])
  const isHeld = held > 0
  const [tries, setTries] = useState(0)
  const lead = useEffectEvent(leadToError)
  useEffect(() => {
    if (tries > 0) lead()
  }, [tries])

  return useMemo(() => {
    async function send() {
      if (isHeld) return
      await onSubmit()
      setTries(count => count + 1)
    }
    return { send, isHeld, hold, onReturn: returnSends ? send : undefined }
  }, [onSubmit, returnSends, isHeld, hold])
}
