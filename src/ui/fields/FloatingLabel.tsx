import { Animated, Easing, type TextProps } from 'react-native'
import { floatingLabelInputStyles, type LabelLook, setGlobalStyles } from '@/ui/theme/fieldStyles'
import { fonts } from '@/ui/theme/theme'
import { useMovement } from '@/ui/theme/useMovement'

type FloatingLabelProps = TextProps & {
  isFloated: boolean
  /** Stays on the frame's upper line. */
  isStatic?: boolean
  look?: LabelLook
  duration: number
}

const easeIn = Easing.bezier(0.42, 0, 1, 1)

/** The label of a field. Its place, size and colour all follow one value: 0 at rest, 1 once it has risen. */
export function FloatingLabel({ isFloated, isStatic, look, duration, style, ...text }: FloatingLabelProps) {
  const progress = useMovement(isFloated ? 1 : 0, duration, easeIn)
  const {
    leftBlurred = 0,
    leftFocused = isStatic ? 20 : 0,
    topBlurred = 0,
    topFocused,
    fontSizeBlurred = 14,
    fontSizeFocused = 10,
    colorBlurred = 'black',
    colorFocused = 'black',
  } = { ...floatingLabelInputStyles.customLabelStyles, ...setGlobalStyles.customLabelStyles, ...look }

  const range = <T extends string | number>(resting: T, risen: T) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: (isStatic ? [risen, risen] : [resting, risen]) as T[] })

  return (
    <Animated.Text
      // The text entry carries the label's words for those who listen.
      aria-hidden
      numberOfLines={1}
      {...text}
      style={[
        {
          position: 'absolute',
          top: range('50%', topFocused === undefined ? '0%' : '50%'),
          zIndex: 1,
          maxWidth: '100%',
          pointerEvents: 'none',
          fontFamily: fonts.regular,
          fontSize: fontSizeBlurred,
          color: progress.interpolate({ inputRange: [0, 1], outputRange: [colorBlurred, colorFocused] }),
          transformOrigin: 'left center',
          transform: [
            { translateY: '-50%' },
            { translateX: range(leftBlurred, leftFocused) },
            { translateY: range(topBlurred, topFocused ?? 0) },
            { scale: range(1, fontSizeFocused / fontSizeBlurred) },
          ],
        },
        setGlobalStyles.labelStyles,
        style,
      ]}
    />
  )
}
