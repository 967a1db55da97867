import type { ReactNode } from 'react'
import { Circle, Path, Svg } from '@/ui/theme/drawing'
import { type ColorToken, customTheme } from '@/ui/theme/theme'
import { fork, handle, spoon, spoonBowl } from './cutlery'
import { useTenantShades } from './useTenantShades'

/** Where the badge stands: the rim breaks off before it and draws a ring around it. */
export const badge = { cx: 71, cy: 59, r: 10.25 }
const rim = 'M75.2 43.6A36.75 36.75 0 1 0 60.7 71.3M81.25 59A10.25 10.25 0 1 0 60.75 59A10.25 10.25 0 1 0 81.25 59Z'
const [left, right] = ['translate(26 20)', 'translate(48 20)']

/** A plate with spoon and fork, and a badge that tells what happens to the meals. */
export function MealPlate({ color, children }: { color: ColorToken; children: ReactNode }) {
  const shades = useTenantShades()
  const line = { stroke: shades[300], strokeWidth: 3.2, strokeLinecap: 'round', strokeLinejoin: 'round' } as const
  return (
    <Svg width={34} height={34} viewBox="0 0 83 84" fill="none" aria-hidden>
      <Circle cx={38.5} cy={42} r={36.75} fill={customTheme.color(color)} />
      <Path d={spoonBowl} fill={shades[200]} transform={left} />
      <Path d={handle} fill={shades[50]} transform={left} />
      <Path d={handle} fill={shades[50]} transform={right} />
      <Circle {...badge} fill="white" />
      <Path d={rim} {...line} strokeWidth={3.5} />
      <Path d={spoon} {...line} transform={left} />
      <Path d={fork} {...line} transform={right} />
      {children}
    </Svg>
  )
}
