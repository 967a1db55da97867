import type { ReactNode } from 'react'
import { Circle, G, Svg } from '@/ui/theme/drawing'
import { customTheme } from '@/ui/theme/theme'
import { useTenantShades } from './useTenantShades'

/** Warm accents beside the tenant's colour. A drawing uses few of them, on small things. */
export const warm = {
  cream: customTheme.color('secondary.100'),
  ochre: customTheme.color('secondary.300'),
  coral: customTheme.color('error.300'),
}

/** The ground of the small round pictures that mark the sections of a profile. They are drawn on 48 by 48. */
export function SectionPicture({ size = 32, children }: { size?: number; children: ReactNode }) {
  const shades = useTenantShades()
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48" fill="none" aria-hidden>
      <Circle cx={24} cy={24} r={24} fill={shades[50]} />
      <G strokeLinecap="round" strokeLinejoin="round" transform="translate(-2.4 -2.4) scale(1.1)">
        {children}
      </G>
    </Svg>
  )
}
