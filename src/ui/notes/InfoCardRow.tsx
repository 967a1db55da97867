import { View, type ViewProps } from 'react-native'
import { type ColorToken, useTheme } from '@/ui/theme/theme'

export type InfoCardRowProps = ViewProps & { backgroundColor?: ColorToken; borderLeftColor?: ColorToken; gap?: number }

/** A strip with a coloured edge: the ground of short notes. */
export function InfoCardRow({ backgroundColor, borderLeftColor, gap, style, ...row }: InfoCardRowProps) {
  const theme = useTheme()
  return (
    <View
      {...row}
      style={[
        {
          flexDirection: 'row',
          alignItems: 'center',
          gap,
          padding: theme.space(2),
          borderLeftWidth: 2,
          borderRadius: theme.radius.sm,
          borderLeftColor: borderLeftColor && theme.color(borderLeftColor),
          backgroundColor: backgroundColor && theme.color(backgroundColor),
        },
        style,
      ]}
    />
  )
}
