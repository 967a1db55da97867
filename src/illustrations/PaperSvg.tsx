/*
 * Draws two sheets, the front one with a folded corner and lines of writing.
 */
import { Path, Svg } from '@/ui/theme/drawing'
import { useTenantShades } from './useTenantShades'

/** A paper of the lounge: a letter, a song, a contract. */
export function PaperSvg() {
  const shades = useTenantShades()
  const line = { stroke: shades[500], strokeWidth: 1.5, strokeLinecap: 'round', strokeLinejoin: 'round' } as const
  // The sheet behind is an open path, so its side toward the front sheet gets no line. For the
  // writing, stroke must follow the spread, or the darker shade in it would win.
  return (
    <Svg width={36} height={40} viewBox="0 0 36 40" fill="none" aria-hidden>
      <Path d="M10 6V5A3 3 0 0 1 13 2H24L33 11V30A3 3 0 0 1 30 33H29" fill={shades[100]} {...line} />
      <Path d="M3 10A3 3 0 0 1 6 7H17L26 16V35A3 3 0 0 1 23 38H6A3 3 0 0 1 3 35Z" fill="white" {...line} />
      <Path d="M17 7V13A3 3 0 0 0 20 16H26" fill={shades[50]} {...line} />
      <Path d="M8.5 22H20.5M8.5 27H20.5M8.5 32H15" {...line} stroke={shades[300]} />
    </Svg>
  )
}
