/*
 * Paints a calendar sheet in tenant shades inside SectionPicture, with an ochre badge over its
 * lower right corner.
 */
import { Circle, Path, Rect } from '@/ui/theme/drawing'
import { SectionPicture, warm } from './SectionPicture'
import { useTenantShades } from './useTenantShades'

/** A calendar on which a day is ticked. */
export function AttendanceSvg() {
  const shades = useTenantShades()
  // Order is depth here: the header's corner arcs repeat the sheet's radius of 4, and the disc
  // must come before the white tick on it.
  return (
    <SectionPicture>
      <Rect x={10} y={12} width={28} height={26} rx={4} fill="white" />
      <Path d="M10 19V16A4 4 0 0 1 14 12H34A4 4 0 0 1 38 16V19Z" fill={shades[500]} />
      <Path d="M17 9V14M31 9V14" stroke={shades[700]} strokeWidth={2.8} />
      <Path d="M15.5 24.5H16M22 24.5H22.5M15.5 31H16" stroke={shades[200]} strokeWidth={2.6} />
      <Circle cx={30} cy={31} r={8} fill={warm.ochre} />
      <Path d="M26.5 31.2L29 33.7L33.6 28.6" stroke="white" strokeWidth={2.8} />
    </SectionPicture>
  )
}
