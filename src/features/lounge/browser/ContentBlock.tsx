import type { ComponentProps, ReactNode } from 'react'
import { View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'
import { CardGrid } from '@/ui/layout/CardGrid'
import { themed } from '@/ui/theme/theme'

type ContentBlockProps = {
  title: string
  columns: ComponentProps<typeof CardGrid>['columns']
  children: ReactNode
}

const useStyles = themed(theme => ({
  block: { gap: theme.space(3) },
  title: { textTransform: 'uppercase' },
}))

/** What is of one kind in a folder. */
export function ContentBlock({ title, columns, children }: ContentBlockProps) {
  const styles = useStyles()
  return (
    <View style={styles.block}>
      <UIText heading={2} weight="semiBold" color="black60" style={styles.title}>
        {title}
      </UIText>
      <CardGrid role="list" aria-label={title} columns={columns}>
        {children}
      </CardGrid>
    </View>
  )
}

/** As many pictures and folders as can be told apart at a glance. */
export const tileColumns = { base: 2, md: 3, lg: 6 }
