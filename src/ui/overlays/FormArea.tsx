import { View } from 'react-native'
import { useFormOnOverlay } from './entries'
import type { FormAreaProps } from './FormArea.types'
import { SendingContext, useSending } from './sending'

/** The fields and buttons of a form. In a browser Enter sends it, and the first field with an error gets the focus. */
export function FormArea({ onSubmit, form, entered, returnSends, children }: FormAreaProps) {
  useFormOnOverlay(form, entered)
  return (
    <SendingContext value={useSending(onSubmit, returnSends)}>
      <View style={{ flexGrow: 1, flexShrink: 1 }}>{children}</View>
    </SendingContext>
  )
}
