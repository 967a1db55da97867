import { Circle, Path } from '@/ui/theme/drawing'
import { customTheme } from '@/ui/theme/theme'
import { badge, MealPlate } from './MealPlate'

/** No more meals: a cross at the plate, red for every school. */
export function StopOrderingMealSvg() {
  const red = customTheme.color('error.500')
  return (
    <MealPlate color="white64">
      <Path d="M67.5 55.5L74.5 62.5M74.5 55.5L67.5 62.5" stroke={red} strokeWidth={3.5} strokeLinecap="round" />
      <Circle {...badge} stroke={red} strokeWidth={3.5} />
    </MealPlate>
  )
}
