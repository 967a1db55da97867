import { type ComponentProps, useState } from 'react'
import { isDone, type WriteOutcome } from '@/core/api/isRefused'
import { DeleteConfirmationModal } from './DeleteConfirmationModal'

type Question = Pick<
  ComponentProps<typeof DeleteConfirmationModal>,
  'title' | 'description' | 'about' | 'consequence' | 'icon' | 'btnText' | 'primaryBtnColor' | 'disableSubmit'
> & {
  /**
   * Does what was asked about, once however often it is pressed. The question stays busy meanwhile, goes when it is done
   * and stays when it isn't. It sees the state of the screen as it was when the question was asked.
   */
  write: () => PromiseLike<WriteOutcome>
}

/**
 * Asks before anything is deleted, cancelled or otherwise undone:
 *
 *   const { ask, confirmation } = useConfirmation()
 *   ask({ description: 'HINT_DELETE_LEAVE', about: 'Holiday, 3rd Mar', write: () => deleteLeave({ leaveId }) })
 *
 * `about` tells the subject from all others. `confirmation` belongs beside the screen's content, where no refetch takes
 * it away.
 */
export function useConfirmation() {
  const [question, ask] = useState<Question>()
  /** What is being done. Its question may have been closed meanwhile, and asked again. */
  const [running, setRunning] = useState<string[]>([])
  const asked = wordsOf(question)

  async function confirm() {
    setRunning(others => [...others, asked])
    try {
      const outcome = await question!.write()
      // Whoever has gone on to another question meanwhile keeps that one.
      if (isDone(outcome)) ask(current => (wordsOf(current) === asked ? undefined : current))
    } finally {
      setRunning(all => all.filter(other => other !== asked))
    }
  }

  const { write: _, ...words } = question ?? {}
  const confirmation = question && (
    <DeleteConfirmationModal
      open
      {...words}
      isLoading={running.includes(asked)}
      onClose={() => ask(undefined)}
      onConfirmedClose={confirm}
    />
  )
  return { ask, confirmation }
}

/** The same question is another object each time that it is asked. */
const wordsOf = ({ description, title, about }: Partial<Question> = {}) => JSON.stringify([description, title, about])
