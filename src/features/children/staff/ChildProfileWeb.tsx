import car from 'lucide/dist/esm/icons/car.mjs'
import handHeart from 'lucide/dist/esm/icons/hand-heart.mjs'
import user from 'lucide/dist/esm/icons/user.mjs'
import { type ComponentType, useState } from 'react'
import { View } from 'react-native'
import type { Student } from '@/core/api/children'
import { ChildGeneralInfoLarge } from '@/features/children/family/ChildGeneralInfoLarge'
import { BasicsPanel, PickupsPanel } from '@/features/children/family/ChildPanels'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { CategoryCardRow } from '@/ui/choices/CategoryCardRow'
import { CardGrid } from '@/ui/layout/CardGrid'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { ChildParentInfoWeb } from './ChildParentInfoWeb'

type Category = { key: string; icon: IconShape; title: string; Panel: ComponentType<{ child: Student }> }

const categories: [Category, ...Category[]] = [
  { key: 'basicInfo', icon: user, title: 'LABEL_BASIC_INFORMATION', Panel: ChildGeneralInfoLarge },
  { key: 'authorizedPickup', icon: car, title: 'LABEL_AUTHORIZED_PICKUP', Panel: ChildPickerInfo },
  { key: 'parentInfo', icon: handHeart, title: 'LABEL_PARENTS', Panel: ChildParentInfoWeb },
]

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
  panel: { flexGrow: 1, flexShrink: 1, minWidth: 0 },
}))

/** Who a child is, who may collect it and whose child it is, one at a time. */
export function ChildProfileWeb({ child }: { child: Student }) {
  const styles = useStyles()
  const isLarge = useLgMediaQuery()
  const [{ key: chosen, Panel }, choose] = useState(categories[0])
  return (
    <View style={[styles.page, isLarge && styles.wide]}>
      <View style={[styles.cards, isLarge && styles.wideCards]}>
        {categories.map(category => (
          <CategoryCardRow
            key={category.key}
            icon={category.icon}
            title={category.title}
            isSelected={category.key === chosen}
            onPress={() => choose(category)}
          />
        ))}
      </View>
      <View style={isLarge && styles.panel}>
        <Panel child={child} />
      </View>
    </View>
  )
}

/** The child beside everybody who may collect it. */
function ChildPickerInfo({ child }: { child: Student }) {
  return (
    <CardGrid columns={{ base: 1, xl: 2 }}>
      <BasicsPanel child={child} />
      <PickupsPanel child={child} />
    </CardGrid>
  )
}
