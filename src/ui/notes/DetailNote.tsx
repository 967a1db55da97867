import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { UIText, type UITextProps } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { NotePicture } from './NotePicture'

type DetailNoteProps = {
  description: string
  /** In place of the picture. */
  emoji?: string
  fontSize?: UITextProps['size']
}

const useStyles = themed(theme => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    width: '100%',
    paddingHorizontal: theme.space(3),
    paddingVertical: theme.space(2),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('turquoiseBlue'),
  },
  words: { flex: 1, gap: theme.space(1) },
}))

/** A notice that asks the reader to take note. */
export function DetailNote({ description, emoji, fontSize = 12 }: DetailNoteProps) {
  const styles = useStyles()
  return (
    <View style={styles.box}>
      <View style={styles.words}>
        <UIText size={12} weight="semiBold">
          {emoji && `${emoji} `}
          {translate('LABEL_PLEASE_NOTE')}
        </UIText>
        <UIText text={description} size={fontSize} />
      </View>
      {!emoji && <NotePicture alt="Please note" />}
    </View>
  )
}
