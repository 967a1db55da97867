import type { FormApi } from 'final-form'
import { createContext, use, useLayoutEffect } from 'react'

/** The forms on the `FormOverlay` around the caller. */
export const FormsContext = createContext<Set<FormApi> | undefined>(undefined)

/** Has the `FormOverlay` around the caller know of a form for as long as it is shown. */
export function useFormOnOverlay(form?: FormApi) {
  const forms = use(FormsContext)
  useLayoutEffect(() => {
    if (!form || !forms) return
    forms.add(form)
    return () => void forms.delete(form)
  }, [forms, form])
}

// Whoever writes something and takes it away again has entered nothing.
const wordsOf = (values: unknown) =>
  JSON.stringify(values, (_, value) => (value === '' || value === null || value?.length === 0 ? undefined : value))

/** Whether a form holds something that would go with it. */
export function hasEntries(form: FormApi) {
  const { values, initialValues } = form.getState()
  return wordsOf(values) !== wordsOf(initialValues)
}
