import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { Words } from '@/core/texts/translate'
import { PageTitle } from '@/shell/router/PageTitle'
import { PageScroll } from '@/ui/basics/PageScroll'
import { HeaderBanner } from '@/ui/layout/HeaderBanner'
import { LuContainer } from '@/ui/layout/LuContainer'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { type ColorToken, themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  column: { width: '100%', maxWidth: 640, alignSelf: 'center' },
  wide: { paddingVertical: theme.space(6) },
  content: { gap: theme.space(3), paddingVertical: theme.space(4) },
  narrow: { paddingHorizontal: theme.space(4) },
}))

type IntroPageProps = {
  /** All are finished texts. */
  title: string
  pageTitle: Words
  description?: string
  backgroundColor?: ColorToken
  children: ReactNode
}

/** What families read before they enrol their children. */
export function IntroPage({ title, pageTitle, description, backgroundColor, children }: IntroPageProps) {
  const styles = useStyles()
  const isSmall = useSmMediaQuery()
  return (
    <LuContainer backgroundColor={backgroundColor}>
      <PageTitle>{pageTitle}</PageTitle>
      <PageScroll>
        <View style={[styles.column, !isSmall && styles.wide]}>
          <HeaderBanner title={title} description={description} />
          <View style={[styles.content, isSmall && styles.narrow]}>{children}</View>
        </View>
      </PageScroll>
    </LuContainer>
  )
}
