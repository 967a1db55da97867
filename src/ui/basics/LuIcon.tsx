import { createElement } from 'react'
import { Circle, Ellipse, Line, Path, Polygon, Polyline, Rect, Svg } from '@/ui/theme/drawing'
import { useTheme } from '@/ui/theme/theme'
import type { LuIconProps } from './LuIcon.types'

const shapes = {
  circle: Circle,
  ellipse: Ellipse,
  line: Line,
  path: Path,
  polygon: Polygon,
  polyline: Polyline,
  rect: Rect,
}

export function LuIcon({ name, color = 'black87', size = 16, ...drawing }: LuIconProps) {
  const theme = useTheme()
  return (
    <Svg
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill="none"
      // The tenant's own shade is too pale for lines that have to be seen.
      stroke={theme.color(color === 'primary.500' ? 'primary.600' : color)}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
      aria-hidden
      style={{ flexShrink: 0 }}
      {...drawing}
    >
      {name.map(([tag, attributes], i) =>
        createElement(shapes[tag as keyof typeof shapes] as typeof Path, { ...attributes, key: i } as never),
      )}
    </Svg>
  )
}
