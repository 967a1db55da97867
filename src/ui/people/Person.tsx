import type { ReactElement, ReactNode } from 'react'
import { View } from 'react-native'
import { isWords, type Words } from '@/core/texts/translate'
import { UIText, type UITextProps } from '@/ui/basics/UIText'
import { TruncatedMiddleText } from '@/ui/menus/TruncatedMiddleText'
import { themed } from '@/ui/theme/theme'
import { LuAvatar } from './LuAvatar'

/** Each size with the look of a name that has a line below it; alone a name stays quiet. */
const looks = {
  /** A line of a table. */
  xs: { size: 14, weight: 'regular' },
  /** A row of a list or a menu, a card. */
  sm: { size: 14, weight: 'semiBold' },
  /** Whom a dialog or a panel is about. */
  md: { size: 16, weight: 'semiBold' },
} satisfies Record<string, Pick<UITextProps, 'size' | 'weight'>>

type PersonProps = {
  /** As people wrote it. */
  name?: string
  /** The photo's address; or what stands in its place, such as the badge of a room. */
  photo?: string | null | ReactElement
  /** What else is to be known: a line of text, or something of its own. */
  about?: Words | ReactNode
  size?: keyof typeof looks
  /** A longer name loses its middle. */
  nameLength?: number
  /** Puts the photo above the words, for the head of a dialog. */
  isStacked?: boolean
}

const useStyles = themed(theme => ({
  person: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: theme.space(3) },
  xs: { gap: theme.space(2) },
  stacked: { flexDirection: 'column', gap: theme.space(1) },
  words: { flexShrink: 1 },
  stackedWords: { alignItems: 'center' },
}))

/** Somebody in small: the photo or the first letter, the name, and a second line. */
export function Person({ name = '', photo, about, size = 'sm', nameLength, isStacked }: PersonProps) {
  const styles = useStyles()
  const look = { ...looks[size], ...(!about && { weight: 'regular' as const }) }
  return (
    <View style={[styles.person, size === 'xs' && styles.xs, isStacked && styles.stacked]}>
      {photo && typeof photo === 'object' ? photo : <LuAvatar aria-hidden size={size} source={photo} name={name} />}
      <View style={[styles.words, isStacked && styles.stackedWords]}>
        {nameLength ? (
          <TruncatedMiddleText {...look} text={name} maxLength={nameLength} />
        ) : (
          <UIText {...look}>{name}</UIText>
        )}
        {isWords(about) ? <UIText text={about} size={12} color="black60" /> : about}
      </View>
    </View>
  )
}
