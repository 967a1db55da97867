import { View, type ViewProps } from 'react-native'
import { translate } from '@/core/texts/translate'
import { ColorUtils } from '@/core/utils/ColorUtils'
import { UIText } from '@/ui/basics/UIText'
import { readableOn } from '@/ui/theme/readableOn'
import { initial } from './initial'
import { type AvatarSize, avatarWidth, letterSize } from './LuAvatar'

type AcronymLogoProps = ViewProps & {
  /** A text key or a name. The colours come from it as it is given, so they are the same in every language. */
  text?: string
  /** Draws with colours of chance. */
  noSeed?: boolean
  size?: AvatarSize
  fontSize?: number
  lineHeight?: number
}

/** The first letter of a room, a group or a stage, in colours of its own. */
export function AcronymLogo({ text = '', noSeed, size = 32, fontSize, lineHeight, style, ...badge }: AcronymLogoProps) {
  const width = avatarWidth(size)
  const [ground, letter] = noSeed
    ? ColorUtils.getRandomColorCombo()
    : [ColorUtils.seedColor(text), ColorUtils.seedColor(text, true)]
  return (
    <View
      {...badge}
      // As a rule the name stands beside it.
      {...(badge['aria-label'] ? { role: 'img' } : { 'aria-hidden': true })}
      style={[
        {
          width,
          height: width,
          flexShrink: 0,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: width,
          backgroundColor: ground,
        },
        style,
      ]}
    >
      <UIText
        size={letterSize(width)}
        weight="semiBold"
        style={[
          { color: readableOn(ground, letter) },
          fontSize !== undefined && { fontSize, lineHeight: fontSize * 1.4 },
          lineHeight !== undefined && { lineHeight },
        ]}
      >
        {initial(translate(text))}
      </UIText>
    </View>
  )
}
