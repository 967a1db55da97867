import { Circle, G, Path, Rect } from '@/ui/theme/drawing'
import { SectionPicture, warm } from './SectionPicture'
import { useTenantShades } from './useTenantShades'

/** A form about a child, and the pen that fills it in. */
export function RegistrationNoteSvg() {
  const shades = useTenantShades()
  return (
    <SectionPicture>
      <Rect x={11} y={11} width={22} height={28} rx={3} fill={shades[500]} />
      <Rect x={13.5} y={14} width={17} height={22.5} rx={1.5} fill="white" />
      <Rect x={17} y={8.5} width={10} height={5} rx={2} fill={shades[700]} />
      <Circle cx={22} cy={20.5} r={3.2} fill={warm.cream} />
      <Path d="M20.9 20.2h.01M23.1 20.2h.01" stroke={shades[700]} strokeWidth={1.2} />
      <Path d="M17 27.5H27M17 32H22" stroke={shades[300]} strokeWidth={2.2} />
      <G transform="rotate(38 33 29)">
        <Path d="M30.8 17.5A2.2 2.2 0 0 1 35.2 17.5V20H30.8Z" fill={warm.coral} />
        <Path d="M30.8 20H35.2V33H30.8Z" fill={warm.ochre} />
        <Path d="M30.8 33H35.2L33 38Z" fill={warm.cream} />
      </G>
    </SectionPicture>
  )
}
