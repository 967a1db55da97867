import { type ReactNode, useEffect } from 'react'
import { View, type ViewProps } from 'react-native'
import { controlKeys } from './controlKeys'

/** The gesture library would be a third of the first load, and needs no root in a browser. What a browser lacks are keys. */
export function GestureRoot(box: ViewProps & { children: ReactNode }) {
  useEffect(() => {
    // Before the layers over the page, which keep their keys to themselves.
    document.addEventListener('keydown', controlKeys, true)
    return () => document.removeEventListener('keydown', controlKeys, true)
  }, [])
  return <View {...box} />
}
