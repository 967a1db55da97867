import { createElement } from 'react'
import type { LuIconProps } from './LuIcon.types'
import { useTheme } from './theme'

/** The browser draws icons by itself; the drawing library of the phones would only weigh on the first load. */
export function LuIcon({ name, color = 'black87', size = 16, ...drawing }: LuIconProps) {
  const theme = useTheme()
  return (
    <svg
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill="none"
      stroke={theme.color(color)}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
      aria-hidden="true"
      style={{ flexShrink: 0 }}
      {...drawing}
    >
      {name.map(([tag, attributes], i) => createElement(tag, { ...attributes, key: i }))}
    </svg>
  )
}
