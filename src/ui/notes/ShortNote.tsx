import { View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'
import { type ColorToken, useTheme } from '@/ui/theme/theme'

type ShortNoteProps = {
  emoji: string
  description?: string
  /** "error.50" is for what the school has refused. */
  backgroundColor?: ColorToken
}

/** A hint of a sentence or two, mostly above a part of a form. */
export function ShortNote({ emoji, description, backgroundColor = 'turquoiseBlue' }: ShortNoteProps) {
  const theme = useTheme()
  return (
    <View
      testID="childGroupDiscription"
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: theme.space(3),
        width: '100%',
        paddingHorizontal: theme.space(3),
        paddingVertical: theme.space(2),
        borderRadius: theme.radius.sm,
        backgroundColor: theme.color(backgroundColor),
      }}
    >
      <UIText aria-hidden size={16} color="gray.500">
        {emoji}
      </UIText>
      <UIText text={description} size={12} style={{ flex: 1 }} />
    </View>
  )
}
