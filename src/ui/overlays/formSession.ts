import { createForm, type FormApi, getIn } from 'final-form'
import arrayMutators from 'final-form-arrays'
import { isDone, type WriteOutcome } from '@/core/api/isRefused'

type Answer = WriteOutcome | undefined

/** What the screen says about its form. */
export type FormOwner<Values extends object> = {
  /**
   * Sends what was entered, and hands back the answer of that write. Only when the school has done it, the form closes;
   * otherwise it stays as it is, as it does when there was nothing to send.
   */
  onSubmit?: (values: Values, form: FormApi<Values>) => Answer | PromiseLike<Answer>
  /** Reads again what the write has changed, so that whatever comes after the form shows it at once. */
  refetch?: () => unknown
  /** Closes the form: after a success, and by Cancel. One that can't be closed starts anew. */
  onClose?: () => unknown
  /** Comes after a success in place of that. */
  onDone?: (values: Values, form: FormApi<Values>) => unknown
}

/** A form, which may outlive the dialog that shows it. */
export type FormSession<Values extends object> = {
  form: FormApi<Values>
  submit: (values: Values, form: FormApi<Values>) => Promise<void>
  /** The initial values, as text. */
  start?: string
  /** Whoever shows the form now; nobody does after it was closed. A write may end before, after and between. */
  owner?: FormOwner<Values> & { toTop?: () => void }
}

function openSession<Values extends object>(initialValues?: Partial<Values>): FormSession<Values> {
  async function submit(values: Values, form: FormApi<Values>) {
    const answer = await session.owner?.onSubmit?.(values, form)
    const isSaved = answer !== undefined && isDone(answer)
    if (isSaved) {
      await session.owner?.refetch?.()
      const { onDone, onClose, toTop } = session.owner ?? {}
      if (onDone) await onDone(values, form)
      else await onClose?.()
      toTop?.()
    }
    // Until the form has gone, no further press may send it again.
    await new Promise(requestAnimationFrame)
    if (isSaved && !session.owner?.onDone) form.restart()
  }

  const form = createForm<Values>({ onSubmit: submit, initialValues, mutators: { ...arrayMutators } })
  const session: FormSession<Values> = { form, submit, start: JSON.stringify(initialValues) }
  return session
}

/** Goes on with a form that was closed unsent, if it is still about the same; `typed` is what it held then. */
export function resumeSession<Values extends object>(left?: FormSession<Values>, initialValues?: Partial<Values>) {
  const session = left && left.start === JSON.stringify(initialValues) ? left : openSession(initialValues)
  return { session, typed: session === left ? session.form.getState().values : undefined }
}

/** Fields that are drawn anew begin with their initial values, whatever the form holds. */
export function putBack<Values extends object>(form: FormApi<Values>, typed: Values) {
  form.batch(() => {
    for (const name of form.getRegisteredFields()) form.change(name as keyof Values, getIn(typed, name))
  })
}

/** Takes in a record that was read anew. What was typed stays, and what hasn't been touched is as the school has it. */
export function takeIn<Values extends object>(session: FormSession<Values>, initialValues?: Partial<Values>) {
  // By content: callers often write the values anew at every drawing.
  const start = JSON.stringify(initialValues)
  if (start === session.start) return
  session.start = start
  session.form.setConfig('keepDirtyOnReinitialize', true)
  session.form.initialize(initialValues ?? {})
  session.form.setConfig('keepDirtyOnReinitialize', false)
}
