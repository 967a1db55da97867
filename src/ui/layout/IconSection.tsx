import type { ReactNode } from 'react'
import { View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  section: { flexDirection: 'row', gap: 12 },
  badge: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('whiteSmoke'),
  },
  content: { flexShrink: 1, width: '90%', gap: 12 },
}))

type IconSectionProps = {
  icon: IconShape
  /** A text key. */
  title: string
  children: ReactNode
}

/** One of the sections that tell about a record, under its own heading. */
export function IconSection({ icon, title, children }: IconSectionProps) {
  const styles = useStyles()
  return (
    <View style={styles.section}>
      <View style={styles.badge}>
        <LuIcon name={icon} color="black54" />
      </View>
      <View style={styles.content}>
        <UIText text={title} size={16} weight="semiBold" color="black60" heading={3} style={{ lineHeight: 32 }} />
        {children}
      </View>
    </View>
  )
}
