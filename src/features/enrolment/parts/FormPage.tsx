import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { Words } from '@/core/texts/translate'
import { PageTitle } from '@/shell/router/PageTitle'
import { PageScroll } from '@/ui/basics/PageScroll'
import { LuContainer } from '@/ui/layout/LuContainer'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  page: { flexGrow: 1 },
  sheet: { flexGrow: 1, backgroundColor: theme.color('white') },
  wide: { margin: theme.space(3), borderRadius: theme.radius.lg },
  column: { width: '100%', maxWidth: 640, alignSelf: 'center', gap: theme.space(4), padding: theme.space(4) },
  // A notice at the lower edge lies over nothing once the page is scrolled to its end.
  small: { paddingBottom: theme.space(18) },
}))

type FormPageProps = {
  title: Words
  /** Over the full width, above everything else. */
  banner?: ReactNode
  children: ReactNode
}

/** A page of the registration form that stands by itself; those of a stepper lie on its ground and need only the column. */
export function FormPage({ title, banner, children }: FormPageProps) {
  const styles = useStyles()
  const isSmall = useSmMediaQuery()
  return (
    <LuContainer>
      <PageTitle>{title}</PageTitle>
      <PageScroll contentContainerStyle={styles.page}>
        <View style={[styles.sheet, !isSmall && styles.wide]}>
          {banner}
          <FormColumn>{children}</FormColumn>
        </View>
      </PageScroll>
    </LuContainer>
  )
}

/** As wide as a form reads well. */
export function FormColumn({ children }: { children: ReactNode }) {
  const styles = useStyles()
  return <View style={[styles.column, useSmMediaQuery() && styles.small]}>{children}</View>
}
