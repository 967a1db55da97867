import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native'
import { translate, type Words } from '@/core/texts/translate'
import { type ColorToken, fonts, type Theme, useTheme } from '@/ui/theme/theme'

/** The few sizes of the app, each with the height of its line. */
const lineHeights = { 10: 14, 12: 16, 14: 20, 16: 24, 18: 26, 24: 32, 32: 40 } as const

export type UITextProps = TextProps & {
  /** What the app says, as a key or a finished text. Children are never looked up: they are what people wrote. */
  text?: Words
  size?: keyof typeof lineHeights
  weight?: keyof typeof fonts
  color?: ColorToken
  align?: 'left' | 'center' | 'right'
  /** Makes it a heading of that level for those who listen to the page. */
  heading?: 1 | 2 | 3
}

const looks = new WeakMap<Theme, Record<string, TextStyle>>()

/** Built once for each theme: a browser then gets a few classes in place of as many styles as there are texts. */
function findLook(
  theme: Theme,
  size: keyof typeof lineHeights,
  weight: keyof typeof fonts,
  color: ColorToken,
  align: UITextProps['align'],
) {
  const known = looks.get(theme) ?? {}
  looks.set(theme, known)
  const key = `${size} ${weight} ${color} ${align}`
  known[key] ??= StyleSheet.create({
    look: {
      fontFamily: fonts[weight],
      fontSize: size,
      lineHeight: lineHeights[size],
      color: theme.color(color),
      textAlign: align,
    },
  }).look
  return known[key]
}

/** Every text of the app, in the tenant's font. */
export function UIText({
  size = 14,
  weight = 'regular',
  color = 'black87',
  align,
  heading,
  text,
  style,
  children = text && translate(text),
  ...box
}: UITextProps) {
  const theme = useTheme()
  const look = findLook(theme, size, weight, color, align)
  return (
    <Text {...(heading && { role: 'heading' as const, 'aria-level': heading })} {...box} style={[look, style]}>
      {children}
    </Text>
  )
}
