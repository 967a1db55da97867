import {
  type ComponentRef,
  type ReactNode,
  type Ref,
  use,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import {
  Animated,
  Easing,
  Platform,
  Pressable,
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { FieldErrorContext } from './FieldErrorContext'
import { fonts } from './theme'
import { useAutofilled } from './useAutofilled'
import { useReducedMotion } from './useReducedMotion'

export type FieldHandle = { focus: () => void; blur: () => void }

export type FloatingLabelInputProps = Omit<TextInputProps, 'onFocus' | 'onBlur' | 'onPress' | 'style'> & {
  value?: string
  label?: string
  /** Shown as placeholder once the label has made room. */
  hint?: string
  hintTextColor?: string
  /** Lets the owner decide whether the label floats over an empty field. */
  isFocused?: boolean
  onFocus?: () => void
  onBlur?: () => void
  /** Called when the user submits from the keyboard. */
  onSubmit?: () => void
  /** Makes the frame a button: a press on it no longer leads into the text. */
  onPress?: () => void
  /** Together with `onPress` the whole field is a button that shows its value, such as that of a date picker. */
  disabled?: boolean
  /** Masks the text and adds the toggle that shows it. */
  isPassword?: boolean
  customShowPasswordComponent?: ReactNode
  customHidePasswordComponent?: ReactNode
  leftComponent?: ReactNode
  rightComponent?: ReactNode
  /** Length of the label's movement, in milliseconds. */
  animationDuration?: number
  labelColors?: { resting: string; floated: string }
  labelBackground?: string
  containerStyles?: StyleProp<ViewStyle>
  inputStyles?: StyleProp<TextStyle>
  ref?: Ref<FieldHandle>
}

const restingSize = 14
const floatedSize = 10
/** How far the label rises, so that it comes to rest on the frame's upper line. */
const rise = 25

/** A single line of text whose label rests in the empty field and rises out of the way of what is typed. */
export function FloatingLabelInput({
  value = '',
  label,
  hint,
  hintTextColor,
  isFocused,
  onFocus,
  onBlur,
  onSubmit,
  onPress,
  disabled,
  isPassword,
  customShowPasswordComponent,
  customHidePasswordComponent,
  leftComponent,
  rightComponent,
  animationDuration = 300,
  labelColors = { resting: '#49658c', floated: '#49658c' },
  labelBackground = 'white',
  containerStyles,
  inputStyles,
  ref,
  ...entry
}: FloatingLabelInputProps) {
  const text = useRef<ComponentRef<typeof TextInput>>(null)
  const [hasFocus, setFocus] = useState(false)
  const [isHidden, setHidden] = useState(true)
  const isFilledByBrowser = useAutofilled(text)
  const { errorId, isInvalid } = use(FieldErrorContext)
  const isFloated = value !== '' || isFilledByBrowser || (isFocused ?? hasFocus)
  const progress = useLabelProgress(isFloated, animationDuration)
  const isButton = Boolean(disabled && onPress)

  useImperativeHandle(ref, () => ({ focus: () => text.current?.focus(), blur: () => text.current?.blur() }), [])

  function togglePassword() {
    setHidden(!isHidden)
    if (isHidden) text.current?.focus()
    else text.current?.blur()
  }

  function press() {
    // What opens now gives the focus back to where it was.
    if (isButton && Platform.OS === 'web') text.current?.focus()
    if (onPress) onPress()
    else if (!disabled) text.current?.focus()
  }

  return (
    <Pressable
      // The text entry itself is what keyboards and screen readers use, except for a button on a phone.
      {...(isButton && Platform.OS !== 'web'
        ? { role: 'button', 'aria-label': label, 'aria-valuetext': value }
        : { tabIndex: -1, role: 'none', accessible: false })}
      onPress={press}
      style={[{ flexDirection: 'row', alignItems: 'center' }, containerStyles]}
    >
      {leftComponent}
      <View style={{ flex: 1, alignSelf: 'stretch', justifyContent: 'center' }}>
        {label && (
          <Animated.Text
            aria-hidden
            numberOfLines={1}
            style={{
              position: 'absolute',
              left: -4,
              maxWidth: '100%',
              zIndex: 1,
              pointerEvents: 'none',
              paddingHorizontal: 4,
              fontFamily: fonts.regular,
              fontSize: restingSize,
              backgroundColor: isFloated ? labelBackground : 'transparent',
              transformOrigin: 'left center',
              color: progress.interpolate({
                inputRange: [0, 1],
                outputRange: [labelColors.resting, labelColors.floated],
              }),
              transform: [
                { translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [0, -rise] }) },
                { scale: progress.interpolate({ inputRange: [0, 1], outputRange: [1, floatedSize / restingSize] }) },
              ],
            }}
          >
            {label}
          </Animated.Text>
        )}
        <TextInput
          aria-label={label}
          {...{ 'aria-invalid': isInvalid, 'aria-describedby': isInvalid ? errorId : undefined }}
          {...(isButton && Platform.OS === 'web' && buttonOfBrowser(press))}
          {...entry}
          ref={text}
          value={value}
          secureTextEntry={isPassword && isHidden}
          placeholder={isFloated ? hint : undefined}
          placeholderTextColor={hintTextColor}
          onFocus={() => (onFocus ? onFocus() : setFocus(true))}
          onBlur={() => (onBlur ? onBlur() : setFocus(false))}
          onSubmitEditing={onSubmit}
          // A phone puts its keyboard away; who works with a real one stays where they are.
          blurOnSubmit={Platform.OS !== 'web'}
          style={[inputStyles, disabled && { pointerEvents: 'none' }]}
        />
      </View>
      {rightComponent}
      {isPassword && (
        <Pressable
          role="button"
          aria-label={isHidden ? 'Show password' : 'Hide password'}
          hitSlop={12}
          onPress={togglePassword}
          style={{ alignSelf: 'stretch', justifyContent: 'center' }}
        >
          {isHidden ? customShowPasswordComponent : customHidePasswordComponent}
        </Pressable>
      )}
    </Pressable>
  )
}

/** To those who listen, a field that opens a choice; it answers to the keys that do so. */
const buttonOfBrowser = (press: () => void) => ({
  role: 'combobox' as const,
  'aria-expanded': false,
  'aria-haspopup': 'dialog',
  onKeyPress: (event: { nativeEvent: { key: string }; preventDefault: () => void }) => {
    if (!['Enter', ' ', 'ArrowDown'].includes(event.nativeEvent.key)) return
    event.preventDefault()
    press()
  },
})

/** 0 while the label rests, 1 when it has risen. */
function useLabelProgress(isFloated: boolean, duration: number) {
  const isReduced = useReducedMotion()
  const [progress] = useState(() => new Animated.Value(isFloated ? 1 : 0))
  useEffect(() => {
    const movement = Animated.timing(progress, {
      toValue: isFloated ? 1 : 0,
      duration: isReduced ? 0 : duration,
      easing: Easing.bezier(0.42, 0, 1, 1),
      useNativeDriver: false,
    })
    movement.start()
    return () => movement.stop()
  }, [isFloated, duration, isReduced, progress])
  return progress
}
