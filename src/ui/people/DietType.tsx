import type { ImageSourcePropType } from 'react-native'
import { View } from 'react-native'
import glutenFree from '@/assets/images/gluten-free.svg'
import nonVegetarian from '@/assets/images/non-vegetarian.svg'
import notRegistered from '@/assets/images/not-registered.svg'
import vegetarian from '@/assets/images/vegetarian.svg'
import type { MealSubscriptionType } from '@/core/enums/meals'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'

type Diet = { image: ImageSourcePropType; label: string }

/** The picture of each diet, and the key of its name without "LABEL_". */
export const dietTypeMap: Record<MealSubscriptionType, Diet> = {
  veg: { image: vegetarian, label: 'VEGETARIAN' },
  gluten_free: { image: glutenFree, label: 'GLUTEN_FREE' },
  non_veg: { image: nonVegetarian, label: 'NON_VEGETARIAN' },
}

/** Stands for the diet of who gets no lunches. */
export const noDiet: Diet = { image: notRegistered, label: 'NOT_REGISTERED' }

type DietTypeProps = {
  diet?: MealSubscriptionType | ''
  /** What to show of a child without a diet, in place of a dash. */
  otherwise?: Diet
  size?: number
}

/** What somebody eats: a small picture and the word. */
export function DietType({ diet, otherwise, size = 26 }: DietTypeProps) {
  const { image, label } = (diet && dietTypeMap[diet]) || otherwise || {}
  if (!label) return <UIText>-</UIText>
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
      <UIImage source={image} width={size} height={size} />
      <UIText text={`LABEL_${label}`} style={{ flexShrink: 1 }} />
    </View>
  )
}
