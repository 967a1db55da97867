import type { ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { type ColorToken, useTheme } from '@/ui/theme/theme'

type Edge = 'Left' | 'Right' | 'Bottom'

/**
 * The frame keeps every page clear of what a phone has at the edges of its screen. Whatever lies along such an edge goes
 * on to it by a border of its own colour, and its content stays where it is.
 */
export function useToEdge(color: ColorToken, ...edges: Edge[]): ViewStyle {
  const theme = useTheme()
  const { left: Left, right: Right, bottom: Bottom } = useSafeAreaInsets()
  const widths = { Left, Right, Bottom }
  const sides = edges.map(edge => ({
    [`margin${edge}`]: -widths[edge],
    [`border${edge}Width`]: widths[edge],
    [`border${edge}Color`]: theme.color(color),
  }))
  return Object.assign({}, ...sides)
}
