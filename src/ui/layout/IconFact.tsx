import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { translate } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import { type ColorToken, themed } from '@/ui/theme/theme'

type IconFactProps = {
  icon: IconShape
  /** A key, or the finished text. */
  label: string
  style?: StyleProp<ViewStyle>
  /** A text as it was written, or something of its own. */
  children: ReactNode
}

const useStyles = themed(theme => ({
  fact: { flexDirection: 'row', gap: theme.space(3) },
  disc: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('whiteSmoke'),
  },
  // Two lines are a little higher than the disc.
  words: { flex: 1, gap: 2, marginTop: -2 },
}))

export function IconDisc({ icon, color = 'black54' }: { icon: IconShape; color?: ColorToken }) {
  const styles = useStyles()
  return (
    <View style={styles.disc}>
      <LuIcon name={icon} color={color} />
    </View>
  )
}

/** One thing that is known of a record, beside its icon. */
export function IconFact({ icon, label, style, children }: IconFactProps) {
  const styles = useStyles()
  return (
    <View style={[styles.fact, style]}>
      <IconDisc icon={icon} />
      <View style={styles.words}>
        <UIText size={12} color="black60">{`${translate(label)}:`}</UIText>
        {typeof children === 'object' ? children : <UIText>{children}</UIText>}
      </View>
    </View>
  )
}
