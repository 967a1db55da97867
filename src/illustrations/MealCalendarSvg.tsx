/*
 * Draws a small calendar as a single stroked path in one tenant shade.
 */
import { Path, Svg } from '@/ui/theme/drawing'
import { useTenantShades } from './useTenantShades'

const frame =
  'M5.5 3.75H14.5A2.75 2.75 0 0 1 17.25 6.5V14.5A2.75 2.75 0 0 1 14.5 17.25H5.5A2.75 2.75 0 0 1 2.75 14.5V6.5A2.75 2.75 0 0 1 5.5 3.75Z'
const ringsAndHeader = 'M6.5 2V5.25M13.5 2V5.25M2.75 8.25H17.25'
/**
 * The days are strokes 0.01 long that the round caps turn into dots as wide as the line, 1.5.
 */
const days = 'M6.5 11.25h.01M10 11.25h.01M13.5 11.25h.01M6.5 14.25h.01M10 14.25h.01M13.5 14.25h.01'

/** A calendar beside "Pick a date". */
export function MealCalendarSvg() {
  // The hook is called inside the markup, which holds as long as that attribute is rendered
  // unconditionally.
  return (
    <Svg width={20} height={20} viewBox="0 0 20 20" fill="none" aria-hidden>
      <Path
        d={frame + ringsAndHeader + days}
        stroke={useTenantShades()[500]}
        strokeWidth={1.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  )
}
