import type { DimensionValue } from 'react-native'
import { type TextValues, translate } from '@/core/texts/translate'
import { UIText } from '@/ui/basics/UIText'
import type { ColorToken } from '@/ui/theme/theme'
import { NoteBox } from './NoteBox'

type LuHintProps = { textKey: string; params?: TextValues; width?: DimensionValue; bgColor?: ColorToken }

/**
 * How things stand by now, in the quietest of the notes: that earlier words are kept, or from which day on a meal counts.
 * What always holds is a `UIInfoCard`.
 */
export const LuHint = ({ textKey, params, width = '100%', bgColor = 'babyBlue' }: LuHintProps) => (
  <NoteBox ground={bgColor} style={{ width, paddingHorizontal: 6, paddingVertical: 4 }}>
    <UIText size={12} style={{ flex: 1, lineHeight: 24 }}>
      {translate(textKey, params)}
    </UIText>
  </NoteBox>
)
