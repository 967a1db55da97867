/*
 * Draws a sheet with a folded corner in SectionPicture, which receives the size as given, and a
 * coin on top.
 */
import { Circle, Path } from '@/ui/theme/drawing'
import { SectionPicture, warm } from './SectionPicture'
import { useTenantShades } from './useTenantShades'

/** A sheet of prices, and a coin beside it. */
export function PriceListSvg({ size }: { size?: number }) {
  const shades = useTenantShades()
  // The fold fills the corner that the sheet's outline cuts off between 27 9 and 34 16. The coin's
  // left edge is at 32 - 7.2 = 24.8, so the lines beside it end at 22 and 21.
  return (
    <SectionPicture size={size}>
      <Path
        d="M12.5 11.5A2.5 2.5 0 0 1 15 9H27L34 16V36.5A2.5 2.5 0 0 1 31.5 39H15A2.5 2.5 0 0 1 12.5 36.5Z"
        fill="white"
      />
      <Path d="M27 9V13.5A2.5 2.5 0 0 0 29.5 16H34Z" fill={shades[300]} />
      <Path d="M17 15H22.5M17 21.5H24M17 27H22M17 32.5H21" stroke={shades[500]} strokeWidth={2.2} />
      <Path d="M28 21.5H29.5" stroke={shades[700]} strokeWidth={2.2} />
      <Circle cx={32} cy={31.5} r={7.2} fill={warm.ochre} />
      <Path d="M32 28.1V34.9M29.5 30H33.5M29.5 33H33.5" stroke="white" strokeWidth={1.8} />
    </SectionPicture>
  )
}
