import type { ReactNode } from 'react'
import { Platform, View, type ViewProps } from 'react-native'
import { PageTitle } from '@/shell/router/PageTitle'
import { useKeptPlace } from '@/shell/router/useKeptPlace'
import { PageScroll } from '@/ui/basics/PageScroll'
import { HeaderBanner } from '@/ui/layout/HeaderBanner'
import { themed } from '@/ui/theme/theme'

type StaffPageProps = {
  /** Both are keys, or finished texts. */
  title: string
  description?: string
  children: ReactNode
}

const useStyles = themed(theme => ({
  page: { flexGrow: 1, gap: theme.space(3), padding: theme.space(4) },
  sheet: {
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    // Hidden, it would be a scroll area to a browser, and the titles of a table would stay in view of that one.
    overflow: Platform.OS === 'web' ? ('clip' as never) : 'hidden',
  },
}))

/**
 * A page of the office: its title, its banner, and what it is about, one below the other. Whoever returns finds the
 * place where they left it.
 */
export function StaffPage({ title, description, children }: StaffPageProps) {
  const styles = useStyles()
  return (
    <PageScroll {...useKeptPlace()} contentContainerStyle={styles.page}>
      <PageTitle>{title}</PageTitle>
      <HeaderBanner title={title} description={description} height={56} />
      {children}
    </PageScroll>
  )
}

/** The white ground of a list and its pages, or of whatever else fills a page of the office. */
export function PageSheet({ style, ...sheet }: ViewProps) {
  const styles = useStyles()
  return <View {...sheet} style={[styles.sheet, style]} />
}
