import { type ReactNode, useCallback, useLayoutEffect, useRef, useState } from 'react'
import { isRefused } from '@/core/api/isRefused'
import type { Words } from '@/core/texts/translate'
import { DeleteConfirmationModal, type DeleteConfirmationModalProps } from './DeleteConfirmationModal'

/** How a write has ended, as the hooks of `core/api` hand it out. */
export type WriteOutcome = { data?: unknown; error?: unknown }

type Look =
  'title' | 'description' | 'consequence' | 'icon' | 'btnText' | 'primaryBtnColor' | 'disableSubmit' | 'isLoading'

export type Question = Pick<DeleteConfirmationModalProps, Look> & {
  about: Words
  /** Sends what is confirmed. */
  write: () => PromiseLike<WriteOutcome>
  /** For what the screen itself has to change once that is done. */
  onDone?: () => void
}

const isDone = ({ data, error }: WriteOutcome) => !error && !isRefused(data)

/**
 * Asks "Are you sure?" and sends what is confirmed: once, however often it is pressed. The question shows that the write
 * runs, closes when it is done, and stays for another try when it was refused. The screen says what is asked of each
 * record, opens the question with one and draws it where no refetch takes it away:
 *
 *   const [askToDelete, deletion] = useConfirmation((leave: Leave) => ({
 *     description: 'HINT_DELETE_LEAVE',
 *     about: DateUtils.formatDate(leave.start_date),
 *     write: () => deleteLeave({ leaveId: leave.ref_id }),
 *   }))
 */
export function useConfirmation<Subject = void>(
  questionOf: (subject: Subject) => Question,
): [ask: (subject: Subject) => void, question: ReactNode] {
  const [asked, setAsked] = useState<{ subject: Subject }>()
  /** The subjects whose writes are on their way. Their questions may have been closed, and opened again. */
  const [running, setRunning] = useState<string[]>([])
  const latest = useRef(questionOf)
  useLayoutEffect(() => {
    latest.current = questionOf
  })

  const ask = useCallback((subject: Subject) => setAsked({ subject }), [])
  if (!asked) return [ask, null]

  const { subject } = asked
  const id = idOf(subject)
  const { write, onDone: _, ...question } = questionOf(subject)

  async function confirm() {
    setRunning(ids => [...ids, id])
    try {
      if (!isDone(await write())) return
      latest.current(subject).onDone?.()
      // Whoever has gone on to another question meanwhile keeps that one.
      setAsked(now => (now && idOf(now.subject) === id ? undefined : now))
    } finally {
      setRunning(ids => ids.filter(other => other !== id))
    }
  }

  return [
    ask,
    <DeleteConfirmationModal
      key={id}
      {...question}
      open
      isLoading={question.isLoading || running.includes(id)}
      onClose={() => setAsked(undefined)}
      onConfirmedClose={confirm}
    />,
  ]
}

/** By content: a refetch brings the same record as another object. */
const idOf = (subject: unknown) => JSON.stringify(subject) ?? ''
