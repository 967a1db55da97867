import type { ComponentProps, ReactNode } from 'react'
import { type DimensionValue, View, type ViewProps } from 'react-native'
import { type ColorToken, useTheme } from '@/ui/theme/theme'

type LuContainerProps = ViewProps & {
  ref?: ComponentProps<typeof View>['ref']
  backgroundColor?: ColorToken
  height?: DimensionValue
  children?: ReactNode
}

/** The ground of a full page: it fills what its parent leaves free. */
export function LuContainer({ backgroundColor = 'turquoiseBlue', height = '100%', style, ...box }: LuContainerProps) {
  const theme = useTheme()
  return <View {...box} style={[{ flex: 1, backgroundColor: theme.color(backgroundColor), height }, style]} />
}
