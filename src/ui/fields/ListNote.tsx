import { View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'

/** A line below the entries of a search. It is there from the start, so that what comes into it is heard. */
export const ListNote = ({ text }: { text?: string }) => (
  <View aria-live="polite">
    {text && <UIText text={text} size={12} color="black60" style={{ paddingHorizontal: 12, paddingVertical: 8 }} />}
  </View>
)
