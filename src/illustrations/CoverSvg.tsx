/*
 * Paints a landscape from back to front: sky, sun and clouds, then three hills with trees between
 * them, then the kite and the child. The shapes that recur or get moved are drawn around their own
 * origin and placed by a transform, so a change of place needs no new outline. The tenant's shades
 * color the land, and the warm colors set off the figures.
 */
import { Circle, G, Path, Svg } from '@/ui/theme/drawing'
import { customTheme } from '@/ui/theme/theme'
import { warm } from './SectionPicture'
import { useTenantShades } from './useTenantShades'

const cloud = 'M-40 14A14 14 0 0 1 -34 -12A24 24 0 0 1 8 -20A18 18 0 0 1 36 -8A11 11 0 0 1 38 14Z'
/**
 * The crown spans -92 to -30 above the foot of the trunk, so it covers the trunk's top at -40.
 */
const crown = 'M0-92C20-92 30-74 28-56C26-38 14-30 0-30S-26-38-28-56C-30-74-20-92 0-92Z'
/**
 * Unlike the other outlines, these stand in the coordinates of the kite's group, close to the
 * string. Whoever moves the string must move them too.
 */
const bows = 'M604 156L594 150V162ZM604 156L614 150V162ZM628 168L619 161L618 173ZM628 168L638 164L636 176Z'
const coat = 'M-3-19H3Q5-19 5.5-16L7-7Q7-6 6-6H-6Q-7-6-7-7L-5.5-16Q-5-19-3-19Z'
const hair = 'M-6-23C-7-32 7-32 6-23C4-25 2-27-1-27C-3-27-5-25-6-23Z'

/**
 * x and y give the foot of the trunk, from which the tree grows: a scale of 1 makes it 92 high,
 * 0.7 about 64.
 */
type TreeProps = { x: number; y: number; scale: number; color?: string; trunk?: string }
const Tree = ({ x, y, scale, color, trunk }: TreeProps) => (
  <G transform={`translate(${x} ${y}) scale(${scale})`}>
    <Path d="M0 0V-40M0-18L10-28" stroke={trunk} strokeWidth={5} />
    <Path d={crown} fill={color} />
  </G>
)

/** A child flies a kite in the hills. It fills its box, whatever its shape, and stands where a cover photo is missing. */
export function CoverSvg() {
  const shades = useTenantShades()
  const white = customTheme.color('white')
  // "slice" scales the picture until it covers the box and crops the rest evenly around the
  // middle. A box of 600 by 216 shows x 300 to 900, so the child, at 660 * 0.85 + 99 = 660, and
  // the kite, at about 580, stay in view. The string starts at 650 186, which is the child's
  // raised hand: 660 - 8 * 1.25 and about 212 - 21 * 1.25.
  return (
    <Svg
      width="100%"
      height="100%"
      viewBox="0 24 1200 216"
      preserveAspectRatio="xMidYMid slice"
      fill="none"
      aria-hidden
    >
      <G strokeLinecap="round">
        <Path d="M0 0H1200V240H0Z" fill={shades[50]} />
        <Circle cx={742} cy={94} r={36} fill={warm.cream} />
        <Path d={cloud} fill={white} transform="translate(420 84)" />
        <Path d={cloud} fill={white} transform="translate(900 78) scale(0.8)" />
        <Path d={cloud} fill={white} transform="translate(130 76) scale(0.9)" />
        <Path d="M0 150C120 110 240 110 380 140S640 170 800 128S1060 120 1200 150V240H0Z" fill={shades[100]} />
        <Tree x={330} y={150} scale={0.7} color={shades[300]} trunk={shades[500]} />
        <Tree x={372} y={152} scale={0.95} color={shades[200]} trunk={shades[500]} />
        <Path d="M0 186C160 190 300 150 470 158S760 200 900 176S1100 160 1200 172V240H0Z" fill={shades[200]} />
        <Tree x={1040} y={176} scale={1.1} color={shades[400]} trunk={shades[600]} />
        <Tree x={1090} y={176} scale={0.8} color={shades[300]} trunk={shades[600]} />
        <Tree x={836} y={190} scale={0.9} color={shades[400]} trunk={shades[600]} />
        <Tree x={90} y={186} scale={1} color={shades[400]} trunk={shades[600]} />
        <Path d="M0 214C200 190 380 220 600 206S960 196 1200 216V240H0Z" fill={shades[300]} />
        <G transform="translate(99 27) scale(0.85)">
          <Path d="M650 186C632 160 606 168 582 118" stroke={white} strokeWidth={2.5} />
          <Path d={bows} fill={warm.coral} />
          <G transform="translate(566 76) rotate(-18)">
            <Path d="M-24 0H24L0 42Z" fill={warm.coral} />
            <Path d="M0-34L24 0H-24Z" fill={warm.ochre} />
          </G>
          <G transform="translate(660 212) scale(1.25)">
            <Path d="M-3-8L-5 0M3-8L5 0" stroke={shades[700]} strokeWidth={3} />
            <Path d="M-3-17L-8-21M4-16L9-12" stroke={warm.ochre} strokeWidth={3.2} />
            <Path d={coat} fill={warm.ochre} />
            <Circle cx={0} cy={-24} r={5.6} fill={warm.cream} />
            <Path d={hair} fill={shades[700]} />
          </G>
        </G>
      </G>
    </Svg>
  )
}
