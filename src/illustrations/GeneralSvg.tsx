/*
 * Draws a badge with a small portrait and two lines of writing in SectionPicture, with the ribbon
 * behind it.
 */
import { Circle, Path, Rect } from '@/ui/theme/drawing'
import { SectionPicture, warm } from './SectionPicture'
import { useTenantShades } from './useTenantShades'

/**
 * The shoulders begin at 28.5, just above the lower edge of the head at 24 + 4.6 = 28.6, so no gap
 * shows.
 */
const shoulders = 'M13.5 33.5C13.5 29.5 16 28.5 19 28.5S24.5 29.5 24.5 33.5Z'
const hair = 'M14 23.8C13.4 17.4 24.6 17.4 24 23.8C22 22.4 20.5 21.6 18 21.6C16.5 21.6 15 22.4 14 23.8Z'

/** Who somebody is: a name badge on its ribbon. */
export function GeneralSvg() {
  const shades = useTenantShades()
  // The ribbon's tip at 24 13 goes under the clip, which is therefore drawn after it.
  return (
    <SectionPicture>
      <Path d="M18 6L24 13L30 6" stroke={shades[500]} strokeWidth={2.5} />
      <Rect x={10} y={13} width={28} height={24} rx={4} fill="white" />
      <Rect x={20} y={11} width={8} height={4.5} rx={2} fill={shades[500]} />
      <Path d={shoulders} fill={shades[500]} />
      <Circle cx={19} cy={24} r={4.6} fill={warm.cream} />
      <Path d={hair} fill={shades[700]} />
      <Path d="M29 24H34M29 29.5H33" stroke={shades[300]} strokeWidth={2.5} />
    </SectionPicture>
  )
}
