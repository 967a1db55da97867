import { Path } from '@/ui/theme/drawing'
import { MealPlate } from './MealPlate'
import { useTenantShades } from './useTenantShades'

/** Meals that go on for a long time: a clock at the plate. */
export function LongTermMealSvg() {
  const shades = useTenantShades()
  return (
    <MealPlate color="secondary.50">
      <Path d="M71 53V59.5H75.5" stroke={shades[300]} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" />
    </MealPlate>
  )
}
