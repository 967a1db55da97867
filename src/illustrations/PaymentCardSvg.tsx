/*
 * Draws a card in tenant shades in SectionPicture, with an ochre coin over its lower right corner.
 */
import { Circle, Path, Rect } from '@/ui/theme/drawing'
import { SectionPicture, warm } from './SectionPicture'
import { useTenantShades } from './useTenantShades'

/** A bank card, and a coin beside it. */
export function PaymentCardSvg() {
  const shades = useTenantShades()
  // The stripe spans the card's full width, 8.5 to 38.5. Round caps would push it 1.8 past each
  // edge, hence "butt".
  return (
    <SectionPicture>
      <Rect x={8.5} y={14} width={30} height={20.5} rx={3.6} fill={shades[500]} />
      <Path d="M8.5 20H38.5" stroke={shades[700]} strokeWidth={3.6} strokeLinecap="butt" />
      <Path d="M13 28.5H19" stroke="white" strokeWidth={2.6} />
      <Circle cx={34} cy={32.5} r={7} fill={warm.ochre} />
      <Path d="M34 29.2V35.8M31.6 31H35.4M31.6 34H35.4" stroke="white" strokeWidth={1.8} />
    </SectionPicture>
  )
}
