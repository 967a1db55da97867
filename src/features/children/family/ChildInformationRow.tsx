import { View, type ViewProps } from 'react-native'
import { useTheme } from '@/ui/theme/theme'

/** The frame of one child in a list of a family's children. */
export function ChildInformationRow({ style, ...row }: ViewProps) {
  const theme = useTheme()
  return (
    <View
      {...row}
      style={[
        {
          flexDirection: 'row',
          alignItems: 'center',
          marginTop: 12,
          padding: 8,
          borderWidth: 1,
          borderColor: theme.color('black12'),
          borderRadius: 2,
        },
        style,
      ]}
    />
  )
}
