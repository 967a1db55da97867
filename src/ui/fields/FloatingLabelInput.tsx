import {
  type ComponentRef,
  type ReactNode,
  type Ref,
  use,
  useEffect,
  useId,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { Platform, Pressable, TextInput, type TextInputProps, type TextProps, View } from 'react-native'
import { translate, type Words } from '@/core/texts/translate'
import { UIText } from '@/ui/basics/UIText'
import { FieldErrorContext } from '@/ui/entries/FieldErrorContext'
import { type FieldStyles, floatingLabelInputStyles, lookOf, setGlobalStyles } from '@/ui/theme/fieldStyles'
import { FloatingLabel } from './FloatingLabel'
import { type Masking, maskTyped } from './inputMasks'
import { PasswordToggle, type PasswordToggleLook } from './PasswordToggle'
import { useAutofilled } from './useAutofilled'

export type FieldHandle = { focus: () => void; blur: () => void }

export type FloatingLabelInputProps = Omit<TextInputProps, 'onFocus' | 'onBlur' | 'onPress' | 'style'> &
  FieldStyles &
  Masking &
  PasswordToggleLook & {
    value?: string
    label?: Words
    labelProps?: TextProps
    /** Keeps the label on the frame's upper line. */
    staticLabel?: boolean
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
    /** Shows the password, or hides it, when it changes. */
    togglePassword?: boolean
    onTogglePassword?: (isHidden: boolean) => void
    /** Shows how many characters are left of `maxLength`. */
    showCountdown?: boolean
    countdownLabel?: string
    /** A short text at the right end, such as a unit. */
    showActionHint?: boolean
    actionHintLabel?: string
    leftComponent?: ReactNode
    rightComponent?: ReactNode
    /** Length of the label's movement, in milliseconds. */
    animationDuration?: number
    ref?: Ref<FieldHandle>
  }

/** A line of text whose label rests in the empty field and rises out of the way of what is typed. */
export function FloatingLabelInput(props: FloatingLabelInputProps) {
  const {
    onChangeText,
    labelProps,
    staticLabel,
    hint,
    hintTextColor,
    isFocused,
    onFocus,
    onBlur,
    onSubmit,
    onPress,
    disabled,
    isPassword,
    togglePassword,
    onTogglePassword,
    maxLength,
    showCountdown,
    countdownLabel = '',
    showActionHint,
    actionHintLabel,
    leftComponent,
    rightComponent,
    animationDuration,
    containerStyles,
    inputStyles,
    labelStyles,
    customLabelStyles,
    showCountdownStyles,
    ref,
    // For the text entry, which passes over what is meant for the mask and the toggle.
    ...entry
  } = props
  const label = props.label && translate(props.label)
  const name = props['aria-label'] ?? label
  // A form may hold the number of a record, which the text entry of a phone would leave out.
  const value = String(props.value ?? '')
  const text = useRef<ComponentRef<typeof TextInput>>(null)
  const [hasFocus, setFocus] = useState(false)
  const [isHidden, setHidden] = useState(true)
  const isFilledByBrowser = useAutofilled(text)
  const { errorId, isInvalid } = use(FieldErrorContext)
  const hintId = useId()
  const isFloated = value !== '' || isFilledByBrowser || (isFocused ?? hasFocus)
  const isButton = Boolean(disabled && onPress)

  useImperativeHandle(ref, () => ({ focus: () => text.current?.focus(), blur: () => text.current?.blur() }), [])

  function hidePassword(hides: boolean) {
    setHidden(hides)
    onTogglePassword?.(hides)
    if (hides) text.current?.blur()
    else text.current?.focus()
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of the owner's switch counts
  useEffect(() => {
    if (togglePassword === isHidden) hidePassword(!togglePassword)
  }, [togglePassword])

  function press() {
    // What opens now gives the focus back to where it was.
    if (isButton && Platform.OS === 'web') text.current?.focus()
    if (onPress) onPress()
    else if (!disabled) text.current?.focus()
  }

  const floatingLabel = label && (
    <FloatingLabel
      {...labelProps}
      isFloated={isFloated}
      isStatic={staticLabel}
      look={customLabelStyles}
      duration={animationDuration || 300}
      style={[labelStyles, labelProps?.style]}
    >
      {label}
    </FloatingLabel>
  )

  return (
    <Pressable
      // The text entry itself is what keyboards and screen readers use, except for a button on a phone.
      {...(isButton && Platform.OS !== 'web'
        ? { role: 'button', 'aria-label': name, 'aria-valuetext': value }
        : { tabIndex: -1, role: 'none', accessible: false })}
      onPress={press}
      style={[{ flexDirection: 'row', alignItems: 'center' }, lookOf('containerStyles', containerStyles)]}
    >
      {staticLabel && floatingLabel}
      {leftComponent}
      <View style={{ flex: 1, alignSelf: 'stretch', justifyContent: 'center' }}>
        {!staticLabel && floatingLabel}
        <TextInput
          {...{
            'aria-invalid': isInvalid,
            'aria-describedby': [isInvalid && errorId, showActionHint && hintId].filter(Boolean).join(' ') || undefined,
          }}
          {...(isButton && Platform.OS === 'web' && buttonOfBrowser(press))}
          {...entry}
          aria-label={name}
          ref={text}
          value={value}
          onChangeText={typed => {
            const masked = maskTyped(typed, value, props)
            if (masked !== undefined) onChangeText?.(masked)
          }}
          maxLength={props.mask?.length ?? maxLength}
          secureTextEntry={isPassword && isHidden}
          placeholder={hint && (isFloated || staticLabel) ? translate(hint) : undefined}
          placeholderTextColor={hintTextColor}
          onFocus={() => (onFocus ? onFocus() : setFocus(true))}
          onBlur={() => (onBlur ? onBlur() : setFocus(false))}
          onSubmitEditing={onSubmit}
          // A phone puts its keyboard away; who works with a real one stays where they are.
          blurOnSubmit={Platform.OS !== 'web'}
          style={[lookOf('inputStyles', inputStyles), disabled && { pointerEvents: 'none' }]}
        />
      </View>
      {showActionHint && <UIText id={hintId} text={actionHintLabel} color="black60" />}
      {rightComponent}
      {isPassword && (
        <PasswordToggle
          name={translate(name)}
          look={props}
          isHidden={isHidden}
          onPress={() => hidePassword(!isHidden)}
        />
      )}
      {showCountdown && maxLength ? (
        <UIText
          size={10}
          style={[
            floatingLabelInputStyles.showCountdownStyles,
            setGlobalStyles.showCountdownStyles,
            showCountdownStyles,
          ]}
        >
          {`${maxLength - value.length} ${translate(countdownLabel)}`}
        </UIText>
      ) : null}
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
