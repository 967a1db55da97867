import { type ComponentProps, useState } from 'react'
import { isDone, type WriteOutcome } from '@/core/api/isRefused'
import { DeleteConfirmationModal } from './DeleteConfirmationModal'

type Question = Pick<
  ComponentProps<typeof DeleteConfirmationModal>,
  'title' | 'description' | 'about' | 'consequence' | 'icon' | 'btnText' | 'primaryBtnColor' | 'disableSubmit'
> & {
  /** Does what was asked about. The question stays busy meanwhile, goes when it is done and stays when it isn't. */
  write: () => PromiseLike<WriteOutcome>
}

/**
 * Asks before anything is deleted, cancelled or otherwise undone:
 *
 *   const { ask, confirmation } = useConfirmation()
 *   ask({ description: 'HINT_DELETE_LEAVE', about: 'Holiday, 3rd Mar', write: () => deleteLeave({ leaveId }) })
 *
 * `confirmation` belongs beside the screen's content, where no refetch takes it away.
 */
export function useConfirmation() {
  const [question, ask] = useState<Question>()

  async function confirm() {
    const outcome = await question!.write()
    // Whoever has gone on to another question meanwhile keeps that one.
    if (isDone(outcome)) ask(current => (current === question ? undefined : current))
  }

  const { write: _, ...words } = question ?? {}
  const confirmation = question && (
    <DeleteConfirmationModal open {...words} onClose={() => ask(undefined)} onConfirmedClose={confirm} />
  )
  return { ask, confirmation }
}
