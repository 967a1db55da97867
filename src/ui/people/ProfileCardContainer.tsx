import { View, type ViewProps } from 'react-native'
import { type ColorToken, useTheme } from '@/ui/theme/theme'

type ProfileCardContainerProps = ViewProps & {
  borderWidth?: number
  borderColor?: ColorToken
  paddingHorizontal?: number
  paddingVertical?: number
}

/** The frame of a card that names one person or room. */
export function ProfileCardContainer({
  borderWidth,
  borderColor = 'primary.200',
  paddingHorizontal,
  paddingVertical,
  style,
  ...card
}: ProfileCardContainerProps) {
  const theme = useTheme()
  return (
    <View
      {...card}
      style={[
        {
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
          gap: theme.space(3),
          borderWidth,
          borderColor: theme.color(borderColor),
          borderRadius: 2,
          paddingHorizontal,
          paddingVertical,
        },
        style,
      ]}
    />
  )
}
