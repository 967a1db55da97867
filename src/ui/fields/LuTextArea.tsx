import { use, useState } from 'react'
import { TextInput, type TextInputProps } from 'react-native'
import { translate } from '@/core/texts/translate'
import { FieldErrorContext } from '@/ui/entries/FieldErrorContext'
import { litFrame } from '@/ui/theme/fieldStyles'
import { fonts, themed, useTheme } from '@/ui/theme/theme'

type LuTextAreaProps = Omit<TextInputProps, 'onChange' | 'onFocus' | 'onBlur' | 'style'> & {
  value?: string
  onChange?: (text: string) => void
  onFocus?: () => void
  onBlur?: () => void
  /** Shows the text without letting it be changed. */
  disable?: boolean
}

const useStyles = themed(theme => ({
  text: {
    width: '100%',
    minHeight: 100,
    padding: theme.space(3),
    borderWidth: 1,
    borderColor: theme.color('black60'),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('white'),
    fontFamily: fonts.regular,
    fontSize: 16,
    lineHeight: 20,
    color: theme.color('black87'),
    textAlignVertical: 'top',
    outlineStyle: 'none' as never,
  },
}))

/** A field for several lines, such as a note. */
export function LuTextArea({ onChange, onFocus, onBlur, disable = false, placeholder, ...entry }: LuTextAreaProps) {
  const theme = useTheme()
  const styles = useStyles()
  const [isFocused, setFocused] = useState(false)
  // Whoever comes back to what they have typed goes on there; selected, it would be gone with the next letter.
  const [isTyped, setTyped] = useState(false)
  const { errorId, isInvalid, isChanged } = use(FieldErrorContext)
  return (
    <TextInput
      multiline
      numberOfLines={4}
      autoComplete="off"
      aria-label={translate(placeholder)}
      {...{ 'aria-invalid': isInvalid, 'aria-describedby': isInvalid ? errorId : undefined }}
      placeholder={translate(placeholder)}
      placeholderTextColor={theme.color('black48')}
      // The selection comes a moment after the focus, and would take a first letter with it.
      selectTextOnFocus={!disable && !isTyped && !isChanged && Boolean(entry.value)}
      readOnly={disable}
      {...entry}
      onChangeText={text => {
        setTyped(true)
        onChange?.(text)
      }}
      onFocus={() => {
        setFocused(true)
        onFocus?.()
      }}
      onBlur={() => {
        setFocused(false)
        onBlur?.()
      }}
      style={[styles.text, disable && { borderColor: theme.color('black38') }, isFocused && litFrame(theme)]}
    />
  )
}
