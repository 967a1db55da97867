/*
 * Draws a head and shoulders in one tenant shade on a pale disc.
 */
import { Path, Rect, Svg } from '@/ui/theme/drawing'
import { useTenantShades } from './useTenantShades'

/** Stands for a person whose picture nobody knows yet. */
export function AuthProfileSvg() {
  const color = useTenantShades()[500]
  // The head is two half arcs, as a single arc that ends where it starts draws nothing. An rx of
  // 44, half of 88, makes the tile round.
  return (
    <Svg width={88} height={88} viewBox="0 0 88 88" fill="none" aria-hidden>
      <Rect width={88} height={88} rx={44} fill="#F5F6FA" />
      <Path
        d="M44 20A12.5 12.5 0 0 1 44 45A12.5 12.5 0 0 1 44 20ZM44 50C58 50 67 56.5 67 65.5C67 67.4 65.4 69 63.5 69H24.5C22.6 69 21 67.4 21 65.5C21 56.5 30 50 44 50Z"
        fill={color}
      />
    </Svg>
  )
}
