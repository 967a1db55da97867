import { createContext } from 'react'
import { isSame } from '@/core/utils/mergeChanges'
import { isStored, stored } from './entries'
import { type FormSession, openSession } from './formSession'

/**
 * Where the forms of a page keep what is typed, by their names, so that it outlives the app. What is kept there is as
 * good as saved to whoever leaves.
 */
export type FormStorage = {
  read: (name: string) => string | undefined
  /** Without a text, there is nothing to keep any more. */
  write: (name: string, text?: string) => void
}

export const FormStorageContext = createContext<FormStorage | undefined>(undefined)

/** Has a storage follow a form, also while no page shows it: an upload may end then. */
export function storeForm<Values extends object>(session: FormSession<Values>, name: string, { write }: FormStorage) {
  if (isStored(session.form)) return
  stored.add(session.form)
  session.forget = () => write(name)
  session.form.subscribe(
    ({ initialValues: start = {}, values }) =>
      write(name, isSame(start, values) ? undefined : JSON.stringify({ start, values })),
    { initialValues: true, values: true },
  )
}

/** A form as it stood when the app was closed. */
export function restoreSession<Values extends object>(text: string): FormSession<Values> {
  const { start, values } = JSON.parse(text) as { start: Partial<Values>; values: Values }
  // A field that is drawn for the first time shows its initial value.
  return Object.assign(openSession<Values>(values), { start: undefined, before: start, isResumed: true })
}
