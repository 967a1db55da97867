import { createForm, type FormApi } from 'final-form'
import arrayMutators from 'final-form-arrays'
import { isDone, type WriteOutcome } from '@/core/api/isRefused'
import { mergeChanges } from '@/core/utils/mergeChanges'
import { hasEntries } from './entries'

type Outcome = WriteOutcome | undefined

/** What a screen says about the one write of a form. */
export type FormWrite<Values extends object> = {
  /** A record that is read anew comes in, with a new photo for instance; what was typed stays. */
  initialValues?: Partial<Values>
  /**
   * Reads what the form began with once more, before it is sent: what others have changed meanwhile stays as they left
   * it. Hands out nothing when it can't be read. Whatever others can change needs it.
   */
  latest?: () => PromiseLike<Partial<Values> | undefined>
  /** The write, with what it hands out. One that sends nothing, for want of something else, hands out nothing. */
  onSave?: (values: Values, form: FormApi<Values>) => Outcome | PromiseLike<Outcome>
  /** Reads anew what the write has changed, so that what stands here next shows it at once. */
  refetch?: () => unknown
  /** What happens once the school has it, such as closing the form. Not told when somebody has left it meanwhile. */
  onSaved?: (values: Values, form: FormApi<Values>) => unknown
  /**
   * Keeps what was typed when the page goes, with a way elsewhere or with the session, for the same person to come back
   * to. Names the record, such as "group 12". It goes when it is saved, cancelled or closed.
   */
  keptAs?: string
}

/** A form, which may outlive the dialog that shows it. */
export type FormSession<Values extends object> = {
  form: FormApi<Values>
  submit: (values: Values, form: FormApi<Values>) => Promise<void>
  /** The initial values, as text. */
  start?: string
  /** What was saved or cancelled is not offered again. */
  isOver?: boolean
  /** Holds what was typed at an earlier visit. */
  isResumed?: boolean
  /** What the form began with at that visit, if the app was closed since. */
  before?: Partial<Values>
  /** Takes what was typed out of the storage that follows the form, if one does. */
  forget?: () => void
  /** That of whoever shows the form now. It may be closed, and opened again, before its write has ended. */
  write?: FormWrite<Values>
}

export function openSession<Values extends object>(initialValues?: Partial<Values>) {
  // What it hands out is no list of errors: a refused write leaves the form valid, for another try.
  async function submit(_: Values, form: FormApi<Values>) {
    const latest = await session.write?.latest?.()
    if (latest) beginAnew(form, latest)
    const { values } = form.getState()
    const outcome = await session.write?.onSave?.(values, form)
    session.isOver = outcome !== undefined && isDone(outcome)
    if (session.isOver) {
      session.forget?.()
      await session.write?.refetch?.()
      await session.write?.onSaved?.(values, form)
    }
    // Until the form has gone, a further press must not send it again.
    await new Promise(requestAnimationFrame)
    // Whoever stays on it goes on from what is saved by now.
    if (session.isOver && session.write) {
      if (hasEntries(form)) beginAnew(form, values)
      session.isOver = false
    }
  }
  const form = createForm<Values>({
    onSubmit: submit,
    initialValues,
    mutators: { ...arrayMutators },
    // Without a rule of its own the form wouldn't look again once its last field with one has gone. The error of that
    // field would stay, unseen, and keep the form from being sent.
    validate: () => ({}),
  })
  const session: FormSession<Values> = { form, submit, start: JSON.stringify(initialValues) }
  return session
}

export function takeIn<Values extends object>(session: FormSession<Values>, initialValues?: Partial<Values>) {
  // By content: callers may write the values anew at every drawing.
  const start = JSON.stringify(initialValues)
  if (start === session.start) return
  session.start = start
  beginAnew(session.form, initialValues, session.before)
  session.before = undefined
}

/** Has a form start from a record as it stands now, with all that was changed in the form. */
function beginAnew<Values extends object>(
  form: FormApi<Values>,
  record: Partial<Values> = {},
  before = form.getState().initialValues ?? {},
) {
  const changed = mergeChanges<Partial<Values>>(before, form.getState().values, record)
  form.batch(() => {
    form.initialize(record)
    for (const name of Object.keys(changed) as (keyof Values)[])
      if (changed[name] !== record[name]) form.change(name, changed[name] as Values[typeof name])
  })
}
