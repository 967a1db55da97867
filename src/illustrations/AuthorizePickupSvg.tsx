/*
 * Builds two figures in SectionPicture from the legs up, mixing tenant shades with the warm
 * colors.
 */
import { Circle, Path } from '@/ui/theme/drawing'
import { SectionPicture, warm } from './SectionPicture'
import { useTenantShades } from './useTenantShades'

/** An adult takes a child by the hand. */
export function AuthorizePickupSvg() {
  const shades = useTenantShades()
  // The child has to follow the adult: the arm ends at 30.6 28, inside the child's coat, which
  // then covers that end. Legs start above the hem for the same reason, the adult's at 30 under a
  // coat that reaches down to 32.
  return (
    <SectionPicture>
      <Path d="M15.5 30V39M20.5 30V39" stroke={shades[700]} strokeWidth={3.2} />
      <Path d="M12.4 20H23.6L22.6 32H13.4Z" fill={shades[500]} />
      <Path d="M22.6 21.6L27.4 28.4L30.6 28" stroke={warm.cream} strokeWidth={2.8} />
      <Circle cx={18} cy={13.6} r={4.8} fill={warm.cream} />
      <Path
        d="M13 13.8C12.4 6.8 23.6 6.8 23 13.8C20.8 13 19.4 11.8 18 11.4C16.6 12.4 15 13.4 13 13.8Z"
        fill={shades[700]}
      />
      <Path d="M31.2 35V39M35 35V39" stroke={shades[700]} strokeWidth={2.8} />
      <Path d="M29.2 27.4H37L37.8 36H28.4Z" fill={warm.coral} />
      <Circle cx={33.1} cy={22.2} r={4.2} fill={warm.cream} />
      <Path
        d="M28.8 22C28.6 16.4 37.6 16.4 37.4 22C35.4 21.4 34.2 20.4 33.1 20.2S30.4 21.4 28.8 22Z"
        fill={warm.ochre}
      />
    </SectionPicture>
  )
}
