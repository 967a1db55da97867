import type { FormApi } from 'final-form'
import { createContext, use, useLayoutEffect } from 'react'

/** Of the forms on the `FormOverlay` around the caller: whether something would go with them. */
export const FormsContext = createContext<Set<() => boolean> | undefined>(undefined)

/** Hands out what somebody enters, of the values of a form that fills in some by itself. */
export type Entered = (values: never) => unknown

const everything: Entered = values => values

/** Has the `FormOverlay` around the caller know of a form for as long as it is shown. */
export function useFormOnOverlay(form?: FormApi, entered = everything) {
  const forms = use(FormsContext)
  useLayoutEffect(() => {
    if (!form || !forms) return
    const hasEntries = () => {
      const { values, initialValues = {} } = form.getState()
      return wordsOf(entered(values as never)) !== wordsOf(entered(initialValues as never))
    }
    forms.add(hasEntries)
    return () => void forms.delete(hasEntries)
  }, [forms, form, entered])
}

// Whoever writes something and takes it away again has entered nothing.
const wordsOf = (values: unknown) =>
  JSON.stringify(values, (_, value) => (value === '' || value === null || value?.length === 0 ? undefined : value))
