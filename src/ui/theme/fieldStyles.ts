import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native'
import { fonts, type Theme } from './theme'

/** The label at rest (blurred), and once the field has the focus or holds a text (focused). */
export type LabelLook = {
  leftBlurred?: number
  leftFocused?: number
  /** Counted from the middle of the field, as is `topFocused`. */
  topBlurred?: number
  /** Without it the label rises to the frame's upper line. */
  topFocused?: number
  fontSizeBlurred?: number
  fontSizeFocused?: number
  colorBlurred?: string
  colorFocused?: string
}

export type FieldStyles = {
  containerStyles?: StyleProp<ViewStyle>
  inputStyles?: StyleProp<TextStyle>
  customLabelStyles?: LabelLook
  labelStyles?: StyleProp<TextStyle>
  showPasswordContainerStyles?: StyleProp<ViewStyle>
  showPasswordImageStyles?: StyleProp<ViewStyle>
  showCountdownStyles?: StyleProp<TextStyle>
}

/** A look for all fields at once: it goes before the default one, and that of a field itself before both. */
export const setGlobalStyles: FieldStyles = {}

const ink = '#49658c'

export const floatingLabelInputStyles = {
  ...StyleSheet.create({
    containerStyles: { borderWidth: 2, borderRadius: 12, borderColor: ink },
    inputStyles: { minHeight: 28, paddingVertical: 0, paddingHorizontal: 6, color: '#000' },
    showPasswordContainerStyles: { alignSelf: 'stretch', justifyContent: 'center' },
    showPasswordImageStyles: { alignItems: 'center' },
    showCountdownStyles: {
      position: 'absolute',
      right: 11,
      bottom: 0,
      fontFamily: fonts.regular,
      fontSize: 10,
      color: ink,
    },
  }),
  customLabelStyles: { leftBlurred: 6, fontSizeBlurred: 14, fontSizeFocused: 10, colorBlurred: ink, colorFocused: ink },
}

type Slot = Exclude<keyof FieldStyles, 'customLabelStyles' | 'labelStyles'>
/** The first look that there is, whole. */
export const lookOf = <S extends Slot>(slot: S, own: FieldStyles[S]): FieldStyles[S] =>
  own ?? setGlobalStyles[slot] ?? floatingLabelInputStyles[slot]

/** What a frame of 1 pixel becomes while the text inside has the focus. */
export const litFrame = ({ color }: Theme): ViewStyle => ({
  borderColor: color('primary.600'),
  boxShadow: `0 0 0 1px ${color('primary.600')}`,
})
