import { useFormState } from 'react-final-form'
import { View } from 'react-native'
import { LuHint } from '@/ui/notes/LuHint'

/** Above the fields of a form that holds what somebody typed at an earlier visit. */
export function KeptHint() {
  const { dirty } = useFormState({ subscription: { dirty: true } })
  if (!dirty) return null
  return (
    // The label of the first field stands out of its frame.
    <View style={{ marginBottom: 12 }}>
      <LuHint textKey="What you typed earlier is still here. It isn’t saved yet." />
    </View>
  )
}
