import type { ReactNode } from 'react'
import { View, type ViewProps } from 'react-native'

/** The gesture library would be a third of the first load, and needs no root in a browser. */
export function GestureRoot(box: ViewProps & { children: ReactNode }) {
  return <View {...box} />
}
