import chevronRight from 'lucide/dist/esm/icons/chevron-right.mjs'
import type { ComponentType } from 'react'
import { View } from 'react-native'
import { AppLink } from '@/shell/router/AppLink'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { CardGrid } from '@/ui/layout/CardGrid'
import { StyledHStack } from '@/ui/layout/StyledHStack'
import { themed } from '@/ui/theme/theme'

export type Section = {
  href: string
  Picture: ComponentType
  /** Both are text keys. */
  title: string
  hint?: string
}

const useStyles = themed(theme => ({
  row: {
    gap: theme.space(3),
    height: '100%',
    paddingVertical: 20,
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
  },
  texts: { flex: 1, gap: 2 },
}))

/** The pages that a home leads to: one under the other on a phone, in one row on a large screen. */
export function SectionCards({ sections }: { sections: Section[] }) {
  const styles = useStyles()
  return (
    <CardGrid columns={{ base: 1, md: 2, xl: sections.length }} style={{ padding: 16 }}>
      {sections.map(({ href, Picture, title, hint }) => (
        <AppLink key={href} href={href}>
          <StyledHStack style={styles.row}>
            <Picture />
            <View style={styles.texts}>
              <UIText text={title} weight="semiBold" />
              {hint && <UIText text={hint} size={12} color="black60" />}
            </View>
            <LuIcon name={chevronRight} size={20} color="black87" />
          </StyledHStack>
        </AppLink>
      ))}
    </CardGrid>
  )
}
