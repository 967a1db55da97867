import { type DimensionValue, View } from 'react-native'
import { type TextValues, translate } from '@/core/texts/translate'
import { UIText } from '@/ui/basics/UIText'
import { type ColorToken, useTheme } from '@/ui/theme/theme'

type LuHintProps = { textKey: string; params?: TextValues; width?: DimensionValue; bgColor?: ColorToken }

/** A plain tinted box with a hint. */
export function LuHint({ textKey, params, width = '100%', bgColor = 'babyBlue' }: LuHintProps) {
  const theme = useTheme()
  return (
    <View
      style={{
        width,
        paddingHorizontal: 6,
        paddingVertical: 4,
        borderRadius: theme.radius.sm,
        backgroundColor: theme.color(bgColor),
      }}
    >
      <UIText size={12} style={{ lineHeight: 24 }}>
        {translate(textKey, params)}
      </UIText>
    </View>
  )
}
