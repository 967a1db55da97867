import { View, type ViewProps } from 'react-native'
import { type ColorToken, useTheme } from '@/ui/theme/theme'

type NoteBoxProps = ViewProps & {
  ground?: ColorToken
  /** The colour of its border, if `style` gives it one. */
  edge?: ColorToken
}

const usual = { gap: 12, width: '100%', paddingHorizontal: 12, paddingVertical: 8 } as const

/** The tinted box of every note. Screens take the notes themselves, each of which says what it is for. */
export function NoteBox({ ground, edge, style = usual, ...row }: NoteBoxProps) {
  const theme = useTheme()
  return (
    <View
      {...row}
      style={[
        {
          flexDirection: 'row',
          alignItems: 'center',
          borderRadius: theme.radius.sm,
          borderColor: edge && theme.color(edge),
          backgroundColor: ground && theme.color(ground),
        },
        style,
      ]}
    />
  )
}
