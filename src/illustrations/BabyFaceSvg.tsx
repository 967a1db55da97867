/*
 * Draws a face from a few circles and strokes in SectionPicture, skin and cheeks in warm colors
 * and the lines in a dark tenant shade.
 */
import { Circle, Path } from '@/ui/theme/drawing'
import { SectionPicture, warm } from './SectionPicture'
import { useTenantShades } from './useTenantShades'

/** A small child that is new to the family's list. */
export function BabyFaceSvg() {
  const shades = useTenantShades()
  // The ears lie half under the head, which starts at x 12. Eyes and cheeks are strokes 0.01 long,
  // so their width sets the size of the dot, and they need round line caps to look round.
  return (
    <SectionPicture>
      <Circle cx={12.5} cy={26} r={3.2} fill={warm.cream} />
      <Circle cx={35.5} cy={26} r={3.2} fill={warm.cream} />
      <Circle cx={24} cy={25} r={12} fill={warm.cream} />
      <Path
        d="M24 13.2C22.4 9.6 27.2 7.6 28.2 10.6C28.9 12.8 25.8 13.6 25.4 11.8"
        stroke={shades[700]}
        strokeWidth={2.4}
      />
      <Path d="M19.4 23.6h.01M28.6 23.6h.01" stroke={shades[700]} strokeWidth={3} />
      <Path d="M16.9 28.2h.01M31.1 28.2h.01" stroke={warm.coral} strokeWidth={3.2} />
      <Path d="M20.6 29.4C22.4 31.6 25.6 31.6 27.4 29.4" stroke={shades[700]} strokeWidth={2.2} />
    </SectionPicture>
  )
}
