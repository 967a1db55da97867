import { useRef } from 'react'
import { type HostInstance, View } from 'react-native'
import { showFault } from '@/ui/basics/intoView'
import { useFormOnOverlay } from './entries'
import type { FormAreaProps } from './FormArea.types'
import { SendingContext, useSending } from './sending'

/**
 * The fields and buttons of a form. The first field with an error comes into view; in a browser it gets the focus, and
 * Enter sends the form.
 */
export function FormArea({ onSubmit, form, entered, returnSends, children }: FormAreaProps) {
  useFormOnOverlay(form, entered)
  const area = useRef<HostInstance>(null)
  return (
    <SendingContext value={useSending(onSubmit, () => showFault(area.current), returnSends)}>
      <View ref={area} style={{ flexGrow: 1, flexShrink: 1 }}>
        {children}
      </View>
    </SendingContext>
  )
}
