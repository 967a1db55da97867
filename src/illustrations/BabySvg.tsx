/*
 * Draws a line face in a ring, both in the same tenant shade, over a faint disc.
 */
import { Circle, Path, Svg } from '@/ui/theme/drawing'
import { useTenantShades } from './useTenantShades'

const head =
  'M16 10.5C19.3 10.5 21.9 12.5 22.7 15.4C23.9 15.5 24.7 16.4 24.7 17.4S23.9 19.3 22.7 19.4C21.9 22.3 19.3 24.3 16 24.3S10.1 22.3 9.3 19.4C8.1 19.3 7.3 18.4 7.3 17.4S8.1 15.5 9.3 15.4C10.1 12.5 12.7 10.5 16 10.5Z'
const curl = 'M16 10.5C15.2 8.6 16.6 7.2 18 7.6C19.2 8 19 9.5 17.9 9.4'
/**
 * Each of the three outlines starts with an absolute M, so they can be joined into one path
 * without a separator.
 */
const smile = 'M13.4 19.6C14.8 21 17.2 21 18.6 19.6'

/** Marks a child in a list of children. */
export function BabySvg() {
  const shades = useTenantShades()
  // The round cap turns the eyes, strokes 0.01 long, into dots 2 wide.
  const line = { stroke: shades[500], strokeLinecap: 'round', strokeLinejoin: 'round' } as const
  // A radius of 15.25 plus half the stroke of 1.5 makes 16, so the ring just touches the edge of
  // the box.
  return (
    <Svg width={32} height={32} viewBox="0 0 32 32" fill="none" aria-hidden>
      <Circle cx={16} cy={16} r={15.25} fill={shades[50]} fillOpacity={0.24} />
      <Circle cx={16} cy={16} r={15.25} stroke={shades[500]} strokeWidth={1.5} />
      <Path d={head + curl + smile} {...line} strokeWidth={1.4} />
      <Path d="M13.3 16.4h.01M18.7 16.4h.01" {...line} strokeWidth={2} />
    </Svg>
  )
}
