import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { isWords, translate, type Written } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { LuTouchableOpacity, type LuTouchableOpacityProps } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { type ColorToken, useTheme } from '@/ui/theme/theme'

export type LuChipItemProps = Omit<LuTouchableOpacityProps, 'children' | 'onPress' | 'style'> & {
  /** Left out for a chip that isn't chosen but does something. */
  selected?: boolean
  /** Told the opposite of `selected` at a press; the chip waits for its owner to change it. Without it, it only tells. */
  onSelectionChange?: (isSelected: boolean) => void
  variant?: 'solid' | 'outline'
  leftIconName?: IconShape
  /** Shows only on a selected chip, unless `iconDisabled` keeps it. */
  rightIconName?: IconShape
  /** Without `selected` this is a tag with a cross: a press removes what it names. */
  iconDisabled?: boolean
  iconColor?: ColorToken
  iconSize?: number
  /** Drawn in place of the icons by name, always. */
  leftIcon?: ReactNode
  rightIcon?: ReactNode
  /** Drawn at the very start, such as an avatar. */
  leftChipProfile?: ReactNode
  bgColor?: ColorToken
  borderColor?: ColorToken
  textColor?: ColorToken
  rounded?: number
  /** Also for colours that aren't of the theme, such as that of an event type. */
  style?: StyleProp<ViewStyle>
  children?: ReactNode | Written
}

/** A small pill that can be chosen. */
export function LuChipItem({
  selected,
  onSelectionChange,
  variant = 'solid',
  leftIconName,
  rightIconName,
  iconDisabled,
  bgColor,
  borderColor,
  textColor,
  iconColor,
  iconSize,
  leftIcon,
  rightIcon,
  leftChipProfile,
  rounded = 12,
  style,
  children,
  ...chip
}: LuChipItemProps) {
  const theme = useTheme()
  const isOutline = variant === 'outline' && !selected
  const ground = bgColor ?? (selected ? 'primary.700' : isOutline ? 'transparent' : 'gray.100')
  const border = borderColor ?? (isOutline ? 'black20' : 'transparent')
  const text = textColor ?? (selected ? 'white' : 'black60')
  const icon = { color: iconColor ?? text, size: iconSize }

  const pill = (
    <View
      testID={onSelectionChange ? undefined : chip.testID}
      style={[
        {
          flexDirection: 'row',
          alignItems: 'center',
          gap: theme.space(1.5),
          minHeight: 28,
          paddingHorizontal: 12,
          borderWidth: 1,
          borderRadius: rounded,
          borderColor: theme.color(border),
          backgroundColor: theme.color(ground),
        },
        style,
      ]}
    >
      {/* Tells nothing that the text doesn't. */}
      {leftChipProfile && <View aria-hidden>{leftChipProfile}</View>}
      {leftIcon ?? (leftIconName && <LuIcon name={leftIconName} {...icon} />)}
      {isWords(children) ? (
        <UIText text={children} size={12} weight="semiBold" color={text} style={{ flexShrink: 1 }} />
      ) : (
        children
      )}
      {rightIcon ??
        (rightIconName && (selected || iconDisabled) && (
          <View {...(selected === undefined && { role: 'img', 'aria-label': translate('LABEL_REMOVE') })}>
            <LuIcon name={rightIconName} {...icon} />
          </View>
        ))}
    </View>
  )
  if (!onSelectionChange) return pill
  return (
    <LuTouchableOpacity
      {...(selected !== undefined && !chip.role && { role: 'checkbox', 'aria-checked': selected })}
      {...chip}
      onPress={() => onSelectionChange(!selected)}
    >
      {pill}
    </LuTouchableOpacity>
  )
}
