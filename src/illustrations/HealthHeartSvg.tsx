/*
 * Draws a heart in a light tenant shade with a white pulse line across it.
 */
import { Path, Svg } from '@/ui/theme/drawing'
import { useTenantShades } from './useTenantShades'

/** A beating heart, for the corner of a card about health. */
export function HealthHeartSvg() {
  const shades = useTenantShades()
  // The heart runs from 1 to 27 and mirrors itself around x 14. The caps are set here, as no
  // SectionPicture surrounds the shapes.
  return (
    <Svg width={28} height={24} viewBox="0 0 28 24" fill="none" aria-hidden>
      <Path
        d="M14 23C4.5 16.6 1 12.2 1 7.8C1 4 3.9 1 7.5 1C10.2 1 12.6 2.4 14 4.7C15.4 2.4 17.8 1 20.5 1C24.1 1 27 4 27 7.8C27 12.2 23.5 16.6 14 23Z"
        fill={shades[300]}
      />
      <Path
        d="M5 11.5H10L12 8L15.5 15L17.5 11.5H23"
        stroke="white"
        strokeWidth={1.8}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  )
}
