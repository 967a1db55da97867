import { useForm, useFormState } from 'react-final-form'
import { LuHint } from '@/ui/notes/LuHint'
import { hasEntries } from './entries'

/** Above the fields of a form that holds what somebody typed at an earlier visit. */
export function KeptHint() {
  const form = useForm()
  useFormState({ subscription: { values: true, initialValues: true } })
  return hasEntries(form) ? <LuHint textKey="What you typed earlier is still here. It isn’t saved yet." /> : null
}
