import { View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import { type ColorToken, themed } from '@/ui/theme/theme'
import { NoteBox } from './NoteBox'

const looks = {
  info: { ground: 'primary.50', border: 'primary.200' },
  warning: { ground: 'paleRed12', border: 'paleRed50' },
} satisfies Record<string, { ground: ColorToken; border: ColorToken }>

type AlertMessageProps = {
  message: string
  icon: IconShape
  type?: keyof typeof looks
  iconColor?: ColorToken
  backgroundColor?: ColorToken
  borderColor?: ColorToken
}

const useStyles = themed(theme => ({
  box: { gap: theme.space(3), paddingHorizontal: theme.space(2), paddingVertical: theme.space(3), borderWidth: 1 },
  disc: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('white'),
  },
}))

/**
 * What there is to be had, told when somebody chooses: how many places of a camp are left, or which hours of a day. Little
 * or nothing is a `warning`.
 */
export function AlertMessage({
  message,
  icon,
  type = 'info',
  iconColor = 'primary.400',
  backgroundColor,
  borderColor,
}: AlertMessageProps) {
  const styles = useStyles()
  const { ground, border } = looks[type] ?? looks.info
  return (
    <NoteBox
      // It often appears only after a choice, and a warning must reach those who listen to the page.
      role={type === 'warning' ? 'alert' : undefined}
      ground={backgroundColor ?? ground}
      edge={borderColor ?? border}
      style={styles.box}
    >
      <View style={styles.disc}>
        <LuIcon name={icon} color={iconColor} />
      </View>
      <UIText text={message} size={12} weight="semiBold" style={{ flexShrink: 1, letterSpacing: 0.25 }} />
    </NoteBox>
  )
}
