import { useFormState } from 'react-final-form'
import { LuHint } from '@/ui/notes/LuHint'

/** Above the fields of a form that holds what somebody typed at an earlier visit. */
export function KeptHint() {
  const { dirty } = useFormState({ subscription: { dirty: true } })
  return dirty ? <LuHint textKey="What you typed earlier is still here. It isn’t saved yet." /> : null
}
