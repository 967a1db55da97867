/*
 * Draws a bowl with food and steam in SectionPicture, mixing warm colors and tenant shades.
 */
import { Circle, Path } from '@/ui/theme/drawing'
import { SectionPicture, warm } from './SectionPicture'
import { useTenantShades } from './useTenantShades'

/** A steaming bowl. */
export function MealsSvg() {
  const shades = useTenantShades()
  // The bowl covers the lower half of the food, so it comes later. Its colored part starts at 28,
  // which leaves a white rim from 24.
  return (
    <SectionPicture>
      <Path d="M19 8C17 10 21 11.5 19 14M27 8C25 10 29 11.5 27 14" stroke={shades[400]} strokeWidth={2.5} />
      <Circle cx={18} cy={23} r={5.5} fill={warm.coral} />
      <Circle cx={28} cy={22} r={5} fill={warm.ochre} />
      <Path d="M20 24C20 18 24 16 26 16C27 20 26 23 24 26Z" fill={shades[300]} />
      <Path d="M8 24H40C40 33 33 39 24 39S8 33 8 24Z" fill="white" />
      <Path d="M8.6 28H39.4C37.6 34.8 31.5 39 24 39S10.4 34.8 8.6 28Z" fill={shades[500]} />
    </SectionPicture>
  )
}
