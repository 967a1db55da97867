import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { LuIcon } from './LuIcon'
import type { IconShape } from './LuIcon.types'
import { LuTouchableOpacity, type LuTouchableOpacityProps } from './LuTouchableOpacity'
import { type ColorToken, useTheme } from './theme'
import { UIText } from './UIText'

export type LuChipItemProps = Omit<LuTouchableOpacityProps, 'children' | 'onPress' | 'style'> & {
  selected?: boolean
  /** Told the opposite of `selected` at a press; the chip waits for its owner to change it. */
  onSelectionChange?: (isSelected: boolean) => void
  variant?: 'solid' | 'outline'
  leftIconName?: IconShape
  /** Shows only on a selected chip, unless `iconDisabled` keeps it. */
  rightIconName?: IconShape
  iconDisabled?: boolean
  iconColor?: ColorToken
  iconSize?: number
  /** Drawn at the very start, such as an avatar. */
  leftChipProfile?: ReactNode
  bgColor?: ColorToken
  borderColor?: ColorToken
  textColor?: ColorToken
  rounded?: number
  style?: ViewStyle
  children?: ReactNode
}

/** A small pill that can be chosen. */
export function LuChipItem({
  selected = false,
  onSelectionChange,
  variant = 'solid',
  disabled,
  leftIconName,
  rightIconName,
  iconDisabled,
  iconColor,
  iconSize,
  leftChipProfile,
  bgColor,
  borderColor,
  textColor,
  rounded = 12,
  style,
  children,
  ...chip
}: LuChipItemProps) {
  const theme = useTheme()
  const isOutline = variant === 'outline' && !selected
  // As on buttons, white needs the darker shade of the tenant's colour.
  const ground = bgColor ?? (selected ? 'primary.700' : isOutline ? 'transparent' : 'gray.100')
  const text = textColor ?? (selected ? 'white' : 'black60')
  const icon = { color: iconColor ?? text, size: iconSize }
  return (
    <LuTouchableOpacity
      role="checkbox"
      {...(chip.role === undefined && { 'aria-checked': selected })}
      {...chip}
      disabled={disabled ?? undefined}
      onPress={() => onSelectionChange?.(!selected)}
    >
      <View
        style={[
          {
            flexDirection: 'row',
            alignItems: 'center',
            gap: theme.space(1.5),
            minHeight: 28,
            paddingHorizontal: 12,
            borderWidth: 1,
            borderRadius: rounded,
            borderColor: borderColor ? theme.color(borderColor) : isOutline ? theme.color('black20') : 'transparent',
            backgroundColor: theme.color(ground),
          },
          style,
        ]}
      >
        {leftChipProfile}
        {leftIconName && <LuIcon name={leftIconName} {...icon} />}
        {typeof children === 'string' ? (
          <UIText size={12} weight={selected ? 'semiBold' : 'regular'} color={text} style={{ flexShrink: 1 }}>
            {children}
          </UIText>
        ) : (
          children
        )}
        {rightIconName && (selected || iconDisabled) && <LuIcon name={rightIconName} {...icon} />}
      </View>
    </LuTouchableOpacity>
  )
}
