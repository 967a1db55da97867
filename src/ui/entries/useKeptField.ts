import { useLayoutEffect } from 'react'
import { useForm } from 'react-final-form'

/**
 * Has the form remember a field while it isn't drawn, as in another step. A field that it has forgotten would go back to
 * its initial value. Whoever binds a control without a `LuField` calls it beside `useField`.
 */
export function useKeptField(name: string) {
  const form = useForm()
  useLayoutEffect(() => void form.registerField(name, () => {}, {}, { silent: true }), [form, name])
}
