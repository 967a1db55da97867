import { View, type ViewProps } from 'react-native'
import { type ColorToken, useTheme } from '@/ui/theme/theme'

/** A bordered row for one child or group within a form. */
export function StyledCardWrapper({ borderColor, style, ...row }: ViewProps & { borderColor: ColorToken }) {
  const theme = useTheme()
  return (
    <View
      {...row}
      style={[
        {
          flexDirection: 'row',
          alignItems: 'center',
          minHeight: 58,
          padding: theme.space(3),
          borderWidth: 1,
          borderRadius: 2,
          borderColor: theme.color(borderColor),
        },
        style,
      ]}
    />
  )
}
