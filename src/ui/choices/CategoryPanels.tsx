import { type ReactNode, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { translate } from '@/core/texts/translate'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { CategoryCardRow } from './CategoryCardRow'

type Category = {
  key: string
  icon?: IconShape
  /** In place of an icon. */
  picture?: ReactNode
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
  below: { flexGrow: 1 },
  panel: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 0 },
}))

type CategoryPanelsProps = {
  categories: Category[]
  /** The key of the one to begin with, where that isn't the first. */
  start?: string
  /** The cards stand beside the panel; above it otherwise. */
  isWide?: boolean
  /** What they choose from, where no heading tells. */
  label?: string
  style?: ViewStyle
}

/** What there is about a subject, one category at a time: the first one, until another is chosen. */
export function CategoryPanels({ categories, start, isWide, label, style }: CategoryPanelsProps) {
  const styles = useStyles()
  const isLarge = useLgMediaQuery()
  const isBeside = isWide ?? isLarge
  const [chosen, choose] = useState(start)
  const open = categories.find(({ key }) => key === chosen) ?? categories[0]
  return (
    <View style={[styles.page, isBeside && styles.wide, style]}>
      <View
        role={label ? 'group' : undefined}
        aria-label={label && translate(label)}
        style={[styles.cards, isBeside && styles.wideCards]}
      >
        {categories.map(({ key, icon, picture, title }) => (
          <CategoryCardRow
            key={key}
            icon={icon}
            picture={picture}
            title={title}
            isSelected={key === open?.key}
            onPress={() => choose(key)}
          />
        ))}
      </View>
      <View key={open?.key} style={isBeside ? styles.panel : styles.below}>
        {open?.panel}
      </View>
    </View>
  )
}
