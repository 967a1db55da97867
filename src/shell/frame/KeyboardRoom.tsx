import type { ReactNode } from 'react'
import { KeyboardAvoidingView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { showField } from '@/ui/basics/intoView'

/**
 * Around everything but dialogs: what a phone's keyboard covers is no part of the page, so that all of it can be scrolled
 * into view. Begins at the top of the window, from where the keyboard's place is reckoned.
 */
export function KeyboardRoom({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets()
  return (
    // The pages keep clear of the lower edge already.
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={-bottom} style={{ flex: 1 }}>
      <View onLayout={showField} style={{ flex: 1 }}>
        {children}
      </View>
    </KeyboardAvoidingView>
  )
}
