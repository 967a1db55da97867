import { useState } from 'react'
import type { TextInputProps } from 'react-native'
import { FloatingLabelInput, type FloatingLabelInputProps } from './FloatingLabelInput'
import { LuIcon } from './LuIcon'
import type { IconShape } from './LuIcon.types'
import { LuTouchableOpacity } from './LuTouchableOpacity'
import { type ColorToken, fonts, themed, useTheme } from './theme'

/** Nothing typed here is a word, and what helps with words may send it elsewhere. */
const verbatim = { autoCapitalize: 'none', autoCorrect: false, spellCheck: false } satisfies TextInputProps

/** What a kind of text asks of the keyboard and of the password keeper. */
const types = {
  number: { keyboardType: 'numeric' },
  emailAddress: {
    ...verbatim,
    keyboardType: 'email-address',
    autoComplete: 'email',
    textContentType: 'emailAddress',
  },
  password: { ...verbatim, autoComplete: 'current-password', textContentType: 'password' },
  newPassword: { ...verbatim, autoComplete: 'new-password', textContentType: 'newPassword' },
} satisfies Record<string, TextInputProps>

export type LuInputProps = Omit<FloatingLabelInputProps, 'onChange' | 'onSubmit'> & {
  onChange?: (text: string) => void
  type?: keyof typeof types
  /** Called when the user submits from the keyboard. */
  handleSubmit?: () => void
  autofocus?: boolean
  customLabelColor?: ColorToken
  borderColor?: ColorToken
  rightIcon?: IconShape
  /** Makes the right icon a button of its own. */
  onIconPress?: () => void
  rightIconTestId?: string
}

const useStyles = themed(theme => ({
  frame: {
    height: 48,
    paddingHorizontal: theme.space(4),
    borderRadius: theme.radius.sm,
    borderWidth: 1,
    backgroundColor: theme.color('white'),
  },
  text: {
    alignSelf: 'stretch',
    flex: 1,
    marginRight: theme.space(3),
    fontFamily: fonts.regular,
    // Browsers of phones enlarge the page around a field with smaller text.
    fontSize: 16,
    color: theme.color('black87'),
    outlineStyle: 'none' as never,
  },
}))

/** The labelled text field of every form. */
export function LuInput({
  value = '',
  onChange,
  onFocus,
  onBlur,
  type,
  disabled = false,
  onPress,
  handleSubmit,
  autofocus,
  customLabelColor = 'black87',
  borderColor = 'black60',
  rightIcon,
  onIconPress,
  rightIconTestId,
  ...field
}: LuInputProps) {
  const theme = useTheme()
  const styles = useStyles()
  const [isFocused, setFocused] = useState(false)
  const isInert = disabled && !onPress
  const isLit = isFocused || value !== ''

  return (
    <FloatingLabelInput
      autoComplete="off"
      autoCapitalize="sentences"
      {...(type && types[type])}
      value={value}
      onChangeText={onChange}
      isFocused={isFocused}
      onFocus={() => {
        onFocus?.()
        setFocused(true)
      }}
      onBlur={() => {
        onBlur?.()
        setFocused(false)
      }}
      onSubmit={handleSubmit}
      disabled={disabled}
      onPress={onPress}
      readOnly={disabled}
      animationDuration={200}
      hintTextColor={theme.color('black48')}
      labelColors={{
        resting: theme.color(isInert ? 'black38' : customLabelColor),
        floated: theme.color('primary.700'),
      }}
      containerStyles={[
        styles.frame,
        { borderColor: theme.color(isInert ? 'black38' : isLit ? 'primary.500' : borderColor) },
        isFocused && { boxShadow: `0 0 0 1px ${theme.color('primary.500')}` },
      ]}
      inputStyles={styles.text}
      autoFocus={autofocus}
      rightComponent={
        rightIcon && (
          <LuTouchableOpacity
            testID={rightIconTestId}
            // Beside a field that is a button itself, the icon is only one more place to press.
            {...(onIconPress ? { 'aria-label': field.label } : { tabIndex: -1, 'aria-hidden': true })}
            disabled={!onIconPress && !onPress}
            onPress={() => {
              onIconPress?.()
              onPress?.()
            }}
          >
            <LuIcon
              name={rightIcon}
              size={18}
              color={isInert ? 'black38' : isFocused || value !== '' ? 'primary.500' : 'black87'}
            />
          </LuTouchableOpacity>
        )
      }
      {...field}
    />
  )
}
