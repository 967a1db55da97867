import { View, type ViewProps } from 'react-native'
import { useTheme } from '@/ui/theme/theme'

/** The ground of an information note. */
export function LuNote({ style, ...row }: ViewProps) {
  const theme = useTheme()
  return (
    <View
      {...row}
      style={[
        {
          flexDirection: 'row',
          alignItems: 'center',
          paddingHorizontal: theme.space(4),
          paddingVertical: theme.space(3),
          borderLeftWidth: 4,
          borderRadius: theme.radius.sm,
          borderLeftColor: theme.color('info.900'),
          backgroundColor: theme.color('info.100'),
        },
        style,
      ]}
    />
  )
}
