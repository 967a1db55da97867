import type { ComponentProps, ReactNode } from 'react'
import {
  ActivityIndicator,
  type DimensionValue,
  Pressable,
  type PressableProps,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native'
import { isWords, translate, type Written } from '@/core/texts/translate'
import { type ColorFamily, type ColorToken, themed, useTheme } from '@/ui/theme/theme'
import { disabledInPlace } from './disabledInPlace'
import { LuIcon } from './LuIcon'
import type { IconShape } from './LuIcon.types'
import { UIText } from './UIText'
import { type OnPress, useBusyPress } from './useBusyPress'

const schemes = { primary: 'primary', success: 'success', error: 'error', disabled: 'gray' } satisfies Record<
  string,
  ColorFamily
>

const heights = { sm: 36, md: 48 }

export type LuButtonProps = Omit<PressableProps, 'style' | 'children' | 'onPress' | 'disabled'> & {
  /** The label. */
  children?: ReactNode | Written
  /** The button stays busy, and ignores further presses, until this has ended. */
  onPress?: OnPress
  colorScheme?: keyof typeof schemes
  /** "unstyled" draws the label alone: the caller gives what is around it. */
  variant?: 'solid' | 'outline' | 'subtle' | 'ghost' | 'unstyled'
  size?: keyof typeof heights
  LeftIconName?: IconShape
  endIconName?: IconShape
  iconColor?: ColorToken
  iconSize?: number
  isDisabled?: boolean
  isLoading?: boolean
  /** Shown beside the spinner; without it the button keeps its width. */
  isLoadingText?: string
  width?: DimensionValue
  borderColor?: ColorToken
  backgroundColor?: ColorToken
  color?: ColorToken
  style?: StyleProp<ViewStyle>
  ref?: ComponentProps<typeof Pressable>['ref']
}

const useStyles = themed(theme => ({
  button: {
    paddingHorizontal: theme.space(5),
    paddingVertical: theme.space(2),
    borderRadius: theme.radius.md,
    alignItems: 'center',
    justifyContent: 'center',
  },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: theme.space(2) },
  spinner: {
    position: 'absolute',
    inset: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.space(2),
  },
}))

/** The button of every screen. */
export function LuButton({
  children,
  onPress,
  colorScheme = 'primary',
  variant = 'solid',
  size = 'md',
  LeftIconName,
  endIconName,
  iconColor,
  iconSize = 16,
  isDisabled = false,
  isLoading = false,
  isLoadingText,
  width,
  borderColor,
  backgroundColor,
  color,
  style,
  ...button
}: LuButtonProps) {
  const theme = useTheme()
  const styles = useStyles()
  const { isBusy, press } = useBusyPress(isLoading ? undefined : onPress)
  const showsSpinner = isBusy || isLoading

  // Whoever gives it that way leaves it the focus, and takes no press.
  const looksDisabled = isDisabled || button['aria-disabled'] === true
  const isDeaf = looksDisabled || showsSpinner

  const family = schemes[colorScheme]
  // White reads well on shade 700 of every tenant's palette, and hardly on 500.
  const [ownGround, ownLit] = {
    solid: family === 'gray' ? ['gray.300', 'gray.300'] : [`${family}.700`, `${family}.800`],
    subtle: [`${family}.100`, `${family}.200`],
    outline: ['transparent', `${family}.50`],
    ghost: ['transparent', `${family}.50`],
    unstyled: ['transparent', 'transparent'],
  }[variant] as [ColorToken, ColorToken]
  const given = backgroundColor === 'primary.500' ? 'primary.700' : backgroundColor
  const ground = given ?? ownGround
  const lit = given ?? ownLit
  const ownText = variant !== 'solid' ? `${family}.800` : family === 'gray' ? 'gray.800' : 'white'
  const text = color ?? (ownText as ColorToken)
  const border = borderColor ?? (colorScheme === 'disabled' ? 'gray.300' : (`${family}.500` as const))
  const hasFrame = variant !== 'ghost' && variant !== 'unstyled'
  const icon = iconColor ?? (variant === 'solid' || colorScheme === 'disabled' ? text : `${family}.500`)

  return (
    <Pressable
      role="button"
      aria-busy={showsSpinner}
      {...button}
      aria-label={button['aria-label'] && translate(button['aria-label'])}
      // Busy is not disabled: a browser would take the focus away.
      // On a phone, `false` would silence the next line.
      disabled={isDisabled || undefined}
      aria-disabled={isDeaf}
      onPress={press}
      style={state => [
        styles.button,
        { width, minHeight: heights[size], backgroundColor: theme.color(isLit(state) ? lit : ground) },
        backgroundColor && isLit(state) && { opacity: 0.88 },
        variant === 'unstyled' && { minHeight: 0, paddingHorizontal: 0, paddingVertical: 0 },
        // Where the device chooses the colours, an unseen frame shows itself in place of the ground.
        hasFrame && { borderWidth: 1, borderColor: theme.color(variant === 'outline' ? border : 'transparent') },
        looksDisabled && !showsSpinner && { opacity: 0.48 },
        style,
      ]}
    >
      <View
        // React Native for the web keeps to itself what is said above.
        ref={content => disabledInPlace(isDeaf).ref(content?.parentElement)}
        style={[styles.content, { opacity: showsSpinner ? 0 : 1 }]}
      >
        {LeftIconName && <LuIcon name={LeftIconName} color={icon} size={iconSize} />}
        {isWords(children) ? (
          <UIText text={children} weight="semiBold" color={text} align="center" style={{ flexShrink: 1 }} />
        ) : (
          children
        )}
        {endIconName && <LuIcon name={endIconName} color={icon} size={iconSize} />}
      </View>
      {showsSpinner && (
        <View style={styles.spinner}>
          <ActivityIndicator size="small" color={theme.color(text)} aria-label="Loading" />
          {isLoadingText && <UIText text={isLoadingText} weight="semiBold" color={text} />}
        </View>
      )}
    </Pressable>
  )
}

/** Under the finger or the pointer; only browsers know the latter. */
export const isLit = (state: { pressed: boolean; hovered?: boolean }) => state.pressed || state.hovered
