import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { Words } from '@/core/texts/translate'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  sheet: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: theme.space(8),
    padding: theme.space(6),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
  },
  main: { flexGrow: 2, flexShrink: 1, flexBasis: 480, minWidth: 0, gap: theme.space(5) },
  aside: { flexGrow: 1, flexShrink: 1, flexBasis: 280 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.space(4) },
  title: { flexGrow: 1, flexShrink: 1, flexBasis: 200, gap: theme.space(1) },
  actions: { flexDirection: 'row', gap: theme.space(3) },
  strip: {
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(3),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('blueLight'),
  },
  section: { gap: theme.space(5) },
  content: { paddingHorizontal: theme.space(4) },
}))

type InformationSheetProps = {
  /** Buttons beside the title, such as the way to the editor. */
  actions?: ReactNode
  /** Stands beside the rest where there is room, such as the children of a family. */
  aside?: ReactNode
  children: ReactNode
}

/** Who somebody is, as the office reads it. */
export function InformationSheet({ actions, aside, children }: InformationSheetProps) {
  const styles = useStyles()
  return (
    <View style={styles.sheet}>
      <View style={styles.main}>
        <View style={styles.head}>
          <View style={styles.title}>
            <UIText text="LABEL_BASIC_INFORMATION" heading={2} size={18} weight="semiBold" />
            <UIText text="HINT_BASIC_INFORMATION_UPDATE_SECTION" size={12} color="black60" />
          </View>
          {actions && <View style={styles.actions}>{actions}</View>}
        </View>
        {children}
      </View>
      {aside && <View style={styles.aside}>{aside}</View>}
    </View>
  )
}

/** The title of a part of such a sheet. */
export function InformationStrip({ children }: { children: Words }) {
  const styles = useStyles()
  return (
    <View style={styles.strip}>
      <UIText text={children} weight="semiBold" />
    </View>
  )
}

export function InformationSection({ title, children }: { title: Words; children: ReactNode }) {
  const styles = useStyles()
  return (
    <View style={styles.section}>
      <InformationStrip>{title}</InformationStrip>
      <View style={styles.content}>{children}</View>
    </View>
  )
}
