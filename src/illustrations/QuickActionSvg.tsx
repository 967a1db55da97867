/*
 * Draws a white panel with two slider tracks and their knobs in SectionPicture.
 */
import { Circle, Path, Rect } from '@/ui/theme/drawing'
import { SectionPicture, warm } from './SectionPicture'
import { useTenantShades } from './useTenantShades'

/** Two sliders, as settings have them. */
export function QuickActionSvg() {
  const shades = useTenantShades()
  // Each knob shares the height of its track, 19.5 or 28.5, and is drawn after it to cover the
  // line.
  return (
    <SectionPicture>
      <Rect x={9} y={11} width={30} height={26} rx={5} fill="white" />
      <Path d="M14.5 19.5H33.5M14.5 28.5H33.5" stroke={shades[300]} strokeWidth={3} />
      <Circle cx={28} cy={19.5} r={4.2} fill={shades[500]} />
      <Circle cx={20} cy={28.5} r={4.2} fill={warm.ochre} />
    </SectionPicture>
  )
}
