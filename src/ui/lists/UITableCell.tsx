import { View, type ViewProps, type ViewStyle } from 'react-native'
import { type ColorToken, useTheme } from '@/ui/theme/theme'

type UITableCellProps = ViewProps & {
  direction?: ViewStyle['flexDirection']
  mr?: number
  bgColor?: ColorToken
  width?: ViewStyle['width']
}

/** One cell in the body of a table. */
export function UITableCell({
  direction = 'column',
  mr = 2,
  bgColor = 'white',
  width,
  style,
  ...cell
}: UITableCellProps) {
  const theme = useTheme()
  return (
    <View
      role="cell"
      {...cell}
      style={[
        {
          width,
          flexDirection: direction,
          ...(direction === 'row' ? { alignItems: 'center' } : { justifyContent: 'center' }),
          marginRight: mr,
          paddingHorizontal: theme.space(4),
          paddingVertical: theme.space(3),
          backgroundColor: theme.color(bgColor),
        },
        style,
      ]}
    />
  )
}
