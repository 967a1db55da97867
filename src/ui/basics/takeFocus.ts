import { Platform } from 'react-native'

/** As the `ref` of what is newly drawn: who works by keyboard goes on there, as what was pressed before is gone. */
export function takeFocus(element: { focus: () => void } | null) {
  if (Platform.OS === 'web') element?.focus()
}
