import { View } from 'react-native'
import type { FormAreaProps } from './FormArea.types'

/** The fields and buttons of a dialog. In a browser, Enter in a text field sends them. */
export function FormArea({ children }: FormAreaProps) {
  return <View style={{ flexGrow: 1, flexShrink: 1 }}>{children}</View>
}
