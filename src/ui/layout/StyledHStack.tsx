import { View, type ViewProps } from 'react-native'
import { useTheme } from '@/ui/theme/theme'

/** The row of a menu of pages. */
export function StyledHStack({ style, ...row }: ViewProps) {
  const theme = useTheme()
  return (
    <View
      {...row}
      style={[
        { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12, borderRadius: theme.radius.sm },
        style,
      ]}
    />
  )
}
