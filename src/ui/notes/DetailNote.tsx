import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { UIText, type UITextProps } from '@/ui/basics/UIText'
import { NoteBox } from './NoteBox'
import { NotePicture } from './NotePicture'

type DetailNoteProps = {
  description: string
  /** In place of the picture. */
  emoji?: string
  fontSize?: UITextProps['size']
}

/** What holds for a whole page of a family, headed "Please Note!". About a part of the page speaks a `ShortNote`. */
export const DetailNote = ({ description, emoji, fontSize = 12 }: DetailNoteProps) => (
  <NoteBox ground="turquoiseBlue">
    <View style={{ flex: 1, gap: 4 }}>
      <UIText size={12} weight="semiBold">
        {emoji && `${emoji} `}
        {translate('LABEL_PLEASE_NOTE')}
      </UIText>
      <UIText text={description} size={fontSize} />
    </View>
    {!emoji && <NotePicture />}
  </NoteBox>
)
