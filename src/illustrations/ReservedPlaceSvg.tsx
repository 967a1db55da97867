import { Circle, Ellipse, G, Path, Rect, Svg } from '@/ui/theme/drawing'
import { warm } from './SectionPicture'
import { useTenantShades } from './useTenantShades'

/** A school's cloakroom: at one hook hangs the bag of a child that has its place. Coins stand below. */
export function ReservedPlaceSvg() {
  const shades = useTenantShades()
  const hook = (x: number) => (
    <Path d={`M${x} 38V49C${x} 54.5 ${x + 8} 54.5 ${x + 8} 49.5`} stroke={shades[700]} strokeWidth={3.2} />
  )
  /** As many as there are heights. */
  const coins = (x: number, ...heights: number[]) =>
    heights.map(y => (
      <G key={y} transform={`translate(${x} ${y})`}>
        <Path d="M-13 -3V1C-13 6 13 6 13 1V-3Z" fill={shades[700]} opacity={0.16} />
        <Path d="M-13 -3V1C-13 5.5 13 5.5 13 1V-3Z" fill={warm.ochre} />
        <Ellipse cx={0} cy={-3} rx={13} ry={3.8} fill={warm.cream} stroke={warm.ochre} strokeWidth={1.6} />
      </G>
    ))
  return (
    <Svg width={202} height={157} viewBox="0 0 202 157" fill="none" aria-hidden>
      <Ellipse cx={101} cy={140} rx={92} ry={11} fill="white" />
      <G strokeLinecap="round" strokeLinejoin="round">
        <Rect x={18} y={22} width={166} height={18} rx={6} fill={shades[500]} />
        <Path d="M28 31H174" stroke={shades[300]} strokeWidth={2.4} />
        {hook(44)}
        {hook(97)}
        {hook(150)}
        <Path d="M92 62C92 48 114 48 114 62" stroke={warm.coral} strokeWidth={4} />
        <Path
          d="M76 74A14 14 0 0 1 90 60H116A14 14 0 0 1 130 74V114A8 8 0 0 1 122 122H84A8 8 0 0 1 76 114Z"
          fill={warm.coral}
        />
        <Path d="M84 94H122V112A4 4 0 0 1 118 116H88A4 4 0 0 1 84 112Z" fill={warm.ochre} />
        <Path d="M84 101H122" stroke={warm.cream} strokeWidth={2.4} />
        <Circle cx={103} cy={77} r={9} fill={warm.cream} />
        <Path d="M99.8 76h.01M106.2 76h.01M99.6 80Q103 83 106.4 80" stroke={shades[700]} strokeWidth={2} />
        <Path d="M48 56L40 68V84H58V68L50 56" fill="white" stroke={shades[300]} strokeWidth={2} />
        <Path d="M45 73H53M45 78H50" stroke={shades[300]} strokeWidth={2} />
        {coins(40, 134, 128, 122)}
        {coins(158, 134, 128, 122, 116, 110)}
        <Path d="M154 54V62" stroke={shades[300]} strokeWidth={2} />
        <Path
          d="M154 66C148 60 138 66 142 74C144.5 79 154 86 154 86C154 86 163.5 79 166 74C170 66 160 60 154 66Z"
          fill={shades[300]}
        />
      </G>
    </Svg>
  )
}
