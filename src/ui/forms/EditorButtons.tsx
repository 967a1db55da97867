import { useForm, useFormState } from 'react-final-form'
import { type GestureResponderEvent, View } from 'react-native'
import { LuButton } from '@/ui/basics/LuButton'

const equal = { flexGrow: 1, flexBasis: 120, maxWidth: 200 }

/** Ends the form around it: Cancel on the left, and on the right what sends it. */
export function EditorButtons({ submitText = 'BTN_SAVE', onCancel }: { submitText?: string; onCancel: () => void }) {
  const { submit } = useForm()
  const { submitting } = useFormState({ subscription: { submitting: true } })
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 16 }}>
      <LuButton variant="outline" onPress={onCancel} style={equal}>
        BTN_CANCEL
      </LuButton>
      <LuButton
        isLoading={submitting}
        onPress={event => {
          leadToFirstError(event)
          return submit()
        }}
        style={equal}
      >
        {submitText}
      </LuButton>
    </View>
  )
}

/** A field that keeps the form from being sent can lie far above the button. Only browsers can look for it. */
function leadToFirstError({ currentTarget }: GestureResponderEvent) {
  const form = (currentTarget as unknown as Partial<HTMLElement>).closest?.('form')
  if (form) requestAnimationFrame(() => form.querySelector<HTMLElement>('[aria-invalid=true]')?.focus())
}
