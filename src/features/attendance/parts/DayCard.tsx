import type { ReactNode } from 'react'
import { View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  card: {
    gap: theme.space(2),
    padding: theme.space(4),
    paddingTop: theme.space(2),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
  },
  // The actions stand below the title where a window is that narrow or its text that large.
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6, minHeight: 44, marginRight: -4 },
  title: { flexGrow: 1, flexShrink: 1, flexBasis: 120 },
}))

type DayCardProps = { icon: IconShape; title: string; actions: ReactNode; children: ReactNode }

/** What happened, or will happen, to a child from a certain day on. */
export function DayCard({ icon, title, actions, children }: DayCardProps) {
  const styles = useStyles()
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <LuIcon name={icon} color="primary.500" />
        <UIText heading={2} weight="semiBold" style={styles.title}>
          {title}
        </UIText>
        {actions}
      </View>
      {children}
    </View>
  )
}
