import { Ellipse, G, Path, Rect, Svg } from '@/ui/theme/drawing'
import { useTenantShades } from './useTenantShades'

/** How far the page moves to the right, a unit further down. */
const slant = 0.27
const [width, height] = [1.8, 1.7]

/** The upper left corner of a day; rows and days count from 1. */
const corner = (row: number, day: number) =>
  [12.1 + (row - 1) * 0.55 + (day - 1) * 2.03, 8.2 + (row - 1) * 2.05].map(value => +value.toFixed(2)).join(' ')

/** A day's field, as slanted as the page. */
const shape = `h${width}l${height * slant} ${height}h${-width}Z`
const field = (row: number, day: number) => `M${corner(row, day)}${shape}`

const rows = [1, 2, 3, 4, 5]
const firstDays = rows.map(row => field(row, 1)).join('')
const otherDays = rows.flatMap(row => [2, 3, 4, 5, 6, 7].map(day => field(row, day))).join('')

const rings = Array.from(
  { length: 13 },
  (_, i) => `M${11.1 + i * 1.24} 5.78a.28.28 0 0 1 .56 0v.84a.28.28 0 0 1-.56 0Z`,
)

const stand = 'M10.1 6.1H26.4L14 19.1H8.3Z'
const page = 'M10.1 6.1H26.4L29.9 19.1H13.6Z'
const leftFoot = 'M8.3 19.1H11.1L9.1 20Z'
const rightFoot = 'M11.1 19.1H14L13.2 20Z'

// The marks on the days are drawn around the upper left corner of a field.
const brushedCross =
  'M-.35-.35C-.1-.55.2-.25.45 0L1.3.85C1.7 1.2 2.1 1.6 2.6 1.95C2.45 2.25 2.1 2.1 1.85 1.9C1.5 1.65 1.2 1.3.9 1L.1.25C-.1.1-.4-.1-.35-.35Z' +
  'M2.3-.45C2.6-.3 2.3.1 2.05.35L1.15 1.3C.9 1.6.55 2 .05 2.2C-.15 1.9.15 1.7.35 1.5L1.2.6C1.5.25 1.8-.15 2.3-.45Z' +
  'M.35-.4L1 .25L.9.3ZM2.7 1.6L2.1 1.25L2.15 1.15ZM2.65.05L2 .75L1.95.65Z'
const brushedRing =
  'M1.64-.55C2.4-.39 2.84 .21 2.72 .97C2.6 1.81 1.84 2.37 1 2.25C.12 2.13-.44 1.45-.32 .65C-.2-.19 .56-.71 1.48-.67C1.6-.67 1.64-.63 1.64-.55Z' +
  'M1.4-.43C.64-.39 .08 .05 0 .69C-.08 1.37 .36 1.89 1.04 1.97C1.72 2.05 2.32 1.61 2.44 .97C2.52 .37 2.16-.15 1.4-.43Z' +
  'M1.92-.75C2.32-.63 2.68-.35 2.88 .05L2.8 .09C2.6-.23 2.28-.51 1.92-.67Z'
const lines = ['M.35.38h1.15v.2H.35Z', 'M.47.78h1.15v.2H.47Z', 'M.59 1.18h.7v.2h-.7Z']
const fold = `M${width + height * slant} ${height}h-.65l.48-.65Z`

/** What is written on a day that is painted over. */
function Note({ row, day, color, count }: { row: number; day: number; color?: string; count: number }) {
  return (
    <G transform={`translate(${corner(row, day)})`}>
      <Path d={`M0 0${shape}`} fill={color} />
      {count === 2 && <Path d={fold} fill="black" opacity={0.2} />}
      <Path d={lines.slice(0, count).join('')} fill="white" />
    </G>
  )
}

/** A desk calendar on a tile, beside the title of an event. */
export function EventIconSvg() {
  const color = useTenantShades()[500]
  return (
    <Svg width={38} height={32} viewBox="0 0 38 32" fill="none" aria-hidden>
      <Rect width={37.6} height={32} rx={4} fill={color} fillOpacity={0.5} />
      <Path d={stand} fill={color} />
      <Path d={stand} fill="black" opacity={0.2} />
      <Path d={page} fill={color} />
      <Path d={page} fill="white" opacity={0.5} />
      <Path d={leftFoot + rightFoot} fill={color} />
      <Path d={rightFoot} fill="black" opacity={0.1} />
      <Path d={rings.join('')} fill="#455A64" />
      <Path d={firstDays} fill="#455A64" />
      <Path d={otherDays} fill="white" />
      <Path d={brushedCross} fill={color} transform={`translate(${corner(1, 6)})`} />
      <Path d={brushedCross} fill={color} transform={`translate(${corner(3, 3)})`} />
      <Path d={brushedRing} fill={color} fillRule="evenodd" transform={`translate(${corner(4, 6)})`} />
      <Note row={2} day={4} color="#37474F" count={3} />
      <Note row={5} day={6} color="#A6A6A6" count={3} />
      <Note row={4} day={2} color={color} count={2} />
      <Ellipse cx={18.6} cy={25.3} rx={14} ry={1.7} fill="black" opacity={0.4} fillOpacity={0.38} />
    </Svg>
  )
}
