import { Circle, Path, Rect, Svg } from '@/ui/theme/drawing'
import { useTenantShades } from './useTenantShades'

/** Stands where a picture or film of the lounge has no small picture of its own. */
export function LandscapeSvg() {
  const shades = useTenantShades()
  return (
    <Svg width={88} height={72} viewBox="0 0 88 72" fill="none" aria-hidden>
      <Rect x={1} y={1} width={86} height={70} rx={8} fill="white" stroke={shades[200]} strokeWidth={2} />
      <Rect x={8} y={8} width={72} height={56} rx={4} fill={shades[50]} />
      <Circle cx={62} cy={22} r={6} fill={shades[200]} />
      <Path d="M34 64L55 36A3 3 0 0 1 60 36L80 58V60A4 4 0 0 1 76 64Z" fill={shades[200]} />
      <Path d="M8 54L26 29A3 3 0 0 1 31 29L56 64H12A4 4 0 0 1 8 60Z" fill={shades[300]} />
    </Svg>
  )
}
