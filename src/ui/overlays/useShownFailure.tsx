import { useEffect, useState } from 'react'
import { isDone, type RequestFailure, type WriteOutcome } from '@/core/api/isRefused'
import { failureText } from '@/core/store/mutationToastLogger'
import { announce } from '@/ui/basics/announce'
import { LuToast } from './LuToast'

/**
 * Tells within a dialog why its write has failed, for as long as it says in milliseconds:
 *
 *   const { failure, watch } = useShownFailure()
 *   <LuModal onSubmit={values => watch(send(values))} notice={failure}>
 */
export function useShownFailure(time = 7000) {
  // A record of its own for each failure: the same words once more begin their time anew.
  const [shown, setShown] = useState<{ message: string }>()
  useEffect(() => {
    if (!shown) return
    const timer = setTimeout(() => setShown(undefined), time)
    return () => clearTimeout(timer)
  }, [shown, time])

  async function watch<Outcome extends WriteOutcome>(write: PromiseLike<Outcome>) {
    setShown(undefined)
    const outcome = await write
    if (!isDone(outcome) && outcome.error) {
      const message = failureText(outcome.error as RequestFailure)
      setShown({ message })
      announce(message, 'outcome')
    }
    return outcome
  }

  const failure = shown && <LuToast variant="error" msg={shown.message} onClose={() => setShown(undefined)} />
  return { failure, watch }
}
