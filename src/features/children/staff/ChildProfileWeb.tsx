import car from 'lucide/dist/esm/icons/car.mjs'
import handHeart from 'lucide/dist/esm/icons/hand-heart.mjs'
import user from 'lucide/dist/esm/icons/user.mjs'
import type { Student } from '@/core/api/children'
import { ChildGeneralInfoLarge } from '@/features/children/family/ChildGeneralInfoLarge'
import { BasicsPanel, PickupsPanel } from '@/features/children/family/ChildPanels'
import { CategoryPanels } from '@/ui/choices/CategoryPanels'
import { CardGrid } from '@/ui/layout/CardGrid'
import { ChildParentInfoWeb } from './ChildParentInfoWeb'

/** Who a child is, who may collect it and whose child it is, one at a time. Phones show it, too. */
export const ChildProfileWeb = ({ child }: { child: Student }) => (
  <CategoryPanels
    categories={[
      {
        key: 'basicInfo',
        icon: user,
        title: 'LABEL_BASIC_INFORMATION',
        panel: <ChildGeneralInfoLarge child={child} />,
      },
      {
        key: 'authorizedPickup',
        icon: car,
        title: 'LABEL_AUTHORIZED_PICKUP',
        panel: (
          // The child beside everybody who may collect it.
          <CardGrid columns={{ base: 1, xl: 2 }}>
            <BasicsPanel child={child} />
            <PickupsPanel child={child} />
          </CardGrid>
        ),
      },
      { key: 'parentInfo', icon: handHeart, title: 'LABEL_PARENTS', panel: <ChildParentInfoWeb child={child} /> },
    ]}
  />
)
