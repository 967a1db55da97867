import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { CategoryCardRow } from './CategoryCardRow'

type Category = {
  key: string
  icon: IconShape
  /** A text key. */
  title: string
  panel: ReactNode
}

const useStyles = themed(theme => ({
  page: { gap: theme.space(4), padding: theme.space(4) },
  wide: { flexDirection: 'row', alignItems: 'flex-start' },
  cards: {
    paddingTop: theme.space(3),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
  },
  wideCards: { width: 280 },
  panel: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 0 },
}))

/** What there is about somebody, one subject at a time: the first one, until another is chosen. */
export function CategoryPanels({ categories }: { categories: Category[] }) {
  const styles = useStyles()
  const isLarge = useLgMediaQuery()
  const [chosen, choose] = useState<string>()
  const open = categories.find(({ key }) => key === chosen) ?? categories[0]
  return (
    <View style={[styles.page, isLarge && styles.wide]}>
      <View style={[styles.cards, isLarge && styles.wideCards]}>
        {categories.map(({ key, icon, title }) => (
          <CategoryCardRow
            key={key}
            icon={icon}
            title={title}
            isSelected={key === open?.key}
            onPress={() => choose(key)}
          />
        ))}
      </View>
      <View key={open?.key} style={isLarge && styles.panel}>
        {open?.panel}
      </View>
    </View>
  )
}
