import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import type { FormAreaProps } from './FormArea.types'
import { SendKeyContext } from './formContexts'

/** The fields and buttons of a form. Enter in a text field sends them. */
export const FormArea = ({ label, onSubmit, children }: FormAreaProps) => (
  <View role="form" aria-label={label && translate(label)} style={{ flexGrow: 1, flexShrink: 1 }}>
    <SendKeyContext value={onSubmit}>{children}</SendKeyContext>
  </View>
)
