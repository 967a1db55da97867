import { use, useState } from 'react'
import { type TextInputProps, View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { SendingContext } from '@/ui/entries/sending'
import { litFrame } from '@/ui/theme/fieldStyles'
import { type ColorToken, fonts, themed, useTheme } from '@/ui/theme/theme'
import { FloatingLabelInput, type FloatingLabelInputProps } from './FloatingLabelInput'
import { usePurpose } from './ownDetails'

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
  date: { keyboardType: 'numeric', mask: '99/99/9999' },
  tel: { keyboardType: 'phone-pad' },
  password: { ...verbatim, autoComplete: 'current-password', textContentType: 'password' },
  newPassword: { ...verbatim, autoComplete: 'new-password', textContentType: 'newPassword' },
} satisfies Record<string, Partial<FloatingLabelInputProps>>

export type TextLineProps = Omit<FloatingLabelInputProps, 'onChange' | 'onSubmit'> & {
  /** That of the field in its form. */
  name?: string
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
  // The ground hides the frame's line behind a risen label.
  label: { left: -4, paddingHorizontal: 4, backgroundColor: theme.color('white') },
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

/** One labelled line of text, without what a phone number adds. */
export function TextLine({
  name,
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
}: TextLineProps) {
  const theme = useTheme()
  const styles = useStyles()
  const [isFocused, setFocused] = useState(false)
  const { onReturn } = use(SendingContext)
  const purpose = usePurpose(name)
  const isInert = disabled && !onPress
  const isLit = isFocused || value !== ''
  const icon = rightIcon && (
    <LuIcon name={rightIcon} size={18} color={isInert ? 'black38' : isLit ? 'primary.600' : 'black87'} />
  )

  return (
    <FloatingLabelInput
      autoComplete={purpose}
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
      onSubmit={handleSubmit ?? onReturn}
      disabled={disabled}
      onPress={onPress}
      readOnly={disabled}
      animationDuration={200}
      hintTextColor={theme.color('black48')}
      customLabelStyles={{
        leftBlurred: 0,
        topFocused: -25,
        colorBlurred: theme.color(isInert ? 'black48' : customLabelColor),
        colorFocused: theme.color('primary.700'),
      }}
      labelStyles={styles.label}
      containerStyles={[
        styles.frame,
        { borderColor: theme.color(isInert ? 'black38' : isLit ? 'primary.600' : borderColor) },
        isFocused && litFrame(theme),
      ]}
      inputStyles={styles.text}
      autoFocus={autofocus}
      rightComponent={
        onIconPress ? (
          <LuTouchableOpacity
            testID={rightIconTestId}
            aria-label={translate(field.label)}
            onPress={() => {
              onIconPress()
              onPress?.()
            }}
          >
            {icon}
          </LuTouchableOpacity>
        ) : (
          // A press on it is one on the field.
          icon && <View testID={rightIconTestId}>{icon}</View>
        )
      }
      {...field}
    />
  )
}
