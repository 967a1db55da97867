import type { ReactNode } from 'react'
import { View } from 'react-native'

/** Browsers make room for the keyboard by themselves. */
export const KeyboardRoom = ({ children }: { children: ReactNode }) => <View style={{ flex: 1 }}>{children}</View>
