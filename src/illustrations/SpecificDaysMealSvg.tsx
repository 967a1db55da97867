import { Path, Rect, Svg } from '@/ui/theme/drawing'
import { customTheme } from '@/ui/theme/theme'
import { fork, spoon, spoonBowl } from './cutlery'
import { useTenantShades } from './useTenantShades'

const [left, right] = ['translate(27 30.5) scale(0.76)', 'translate(46 30.5) scale(0.76)']

/** Meals on some days only: a calendar's page with spoon and fork. */
export function SpecificDaysMealSvg() {
  const shades = useTenantShades()
  const line = { stroke: shades[300], strokeWidth: 3.6, strokeLinecap: 'round', strokeLinejoin: 'round' } as const
  return (
    <Svg width={34} height={34} viewBox="0 0 73 73" fill="none" aria-hidden>
      <Rect x={4.3} y={8.6} width={64.4} height={62.2} rx={8} fill={shades[300]} />
      <Rect x={7.5} y={11.8} width={58} height={55.8} rx={4.8} fill={customTheme.color('white')} />
      <Path d="M5 24.7V16.6A8 8 0 0 1 13 8.6H60A8 8 0 0 1 68 16.6V24.7Z" fill={shades[300]} />
      <Path
        d="M15 4.3V15M29.3 4.3V15M43.7 4.3V15M58 4.3V15"
        stroke={shades[50]}
        strokeWidth={4.3}
        strokeLinecap="round"
      />
      <Path d={spoon} {...line} transform={left} />
      <Path d={fork} {...line} transform={right} />
      <Path d={spoonBowl} fill={shades[50]} transform={left} />
    </Svg>
  )
}
