/*
 * Draws a heart in a tenant shade in SectionPicture and lays a tilted plaster over its middle.
 */
import { G, Path, Rect } from '@/ui/theme/drawing'
import { SectionPicture, warm } from './SectionPicture'
import { useTenantShades } from './useTenantShades'

const heart =
  'M24 38.5C12.5 31 9 25.5 9 20.2C9 15.4 12.7 12 17 12C20 12 22.6 13.6 24 16.2C25.4 13.6 28 12 31 12C35.3 12 39 15.4 39 20.2C39 25.5 35.5 31 24 38.5Z'

/** A heart with a plaster on it. */
export function HealthSvg() {
  const shades = useTenantShades()
  // The plaster is drawn level and then turned around 24 24.5, its own center: 13 + 22 / 2 and
  // 19.5 + 10 / 2. Moving it means moving that point too.
  return (
    <SectionPicture>
      <Path d={heart} fill={shades[500]} />
      <G transform="rotate(-35 24 24.5)">
        <Rect x={13} y={19.5} width={22} height={10} rx={5} fill={warm.cream} />
        <Rect x={19} y={19.5} width={10} height={10} fill={warm.ochre} />
        <Path d="M22 22.7h.01M26 22.7h.01M22 26.3h.01M26 26.3h.01" stroke={warm.cream} strokeWidth={2} />
      </G>
    </SectionPicture>
  )
}
