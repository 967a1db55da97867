import { View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'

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
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    paddingHorizontal: theme.space(2),
    paddingVertical: theme.space(3),
    borderWidth: 1,
    borderRadius: theme.radius.sm,
  },
  disc: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('white'),
  },
}))

/** What a family should know before it decides, such as how many places are left. */
export function AlertMessage({
  message,
  icon,
  type = 'info',
  iconColor = 'primary.400',
  backgroundColor,
  borderColor,
}: AlertMessageProps) {
  const theme = useTheme()
  const styles = useStyles()
  const { ground, border } = looks[type] ?? looks.info
  return (
    <View
      // It often appears only after a choice, and a warning must reach those who listen to the page.
      role={type === 'warning' ? 'alert' : undefined}
      style={[
        styles.box,
        { backgroundColor: theme.color(backgroundColor ?? ground), borderColor: theme.color(borderColor ?? border) },
      ]}
    >
      <View style={styles.disc}>
        <LuIcon name={icon} color={iconColor} />
      </View>
      <UIText text={message} size={12} weight="semiBold" style={{ flexShrink: 1, letterSpacing: 0.25 }} />
    </View>
  )
}
