import type { FormApi } from 'final-form'
import { createContext, use, useLayoutEffect, useRef } from 'react'

/** Of what is filled in on the `FormOverlay` around the caller: whether something would go with it. */
export const FormsContext = createContext<Set<() => boolean> | undefined>(undefined)

/** Hands out what somebody enters, of the values of a form that fills in some by itself. */
export type Entered = (values: never) => unknown

const everything: Entered = values => values

/** Has the `FormOverlay` around the caller ask, as long as the caller is shown, before something entered goes by mistake. */
export function useEntriesOnOverlay(hasEntries: () => boolean) {
  const forms = use(FormsContext)
  const own = useRef(hasEntries)
  useLayoutEffect(() => {
    own.current = hasEntries
  })
  useLayoutEffect(() => {
    const ask = () => own.current()
    forms?.add(ask)
    return () => void forms?.delete(ask)
  }, [forms])
}

/** The same for a form, if there is one. */
export const useFormOnOverlay = (form?: FormApi, entered = everything) =>
  useEntriesOnOverlay(() => {
    if (!form) return false
    const { values, initialValues = {} } = form.getState()
    return wordsOf(entered(values as never)) !== wordsOf(entered(initialValues as never))
  })

// Whoever writes something and takes it away again has entered nothing.
const wordsOf = (values: unknown) =>
  JSON.stringify(values, (_, value) => (value === '' || value === null || value?.length === 0 ? undefined : value))
