import { type ComponentRef, useRef, useState } from 'react'
import { Platform, Pressable, StyleSheet, TextInput, View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'
import { useGetScreenDimension, useMdMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { useDigitKeys } from './useDigitKeys'

type PinInputFieldProps = {
  code: string
  setCode: (code: string) => void
  maxLength: number
  /** The next digit then begins a new PIN, as nobody can see which one was wrong. */
  isRefused?: boolean
  onSubmit: () => void
}

const useStyles = themed(theme => ({
  cells: { flexDirection: 'row', justifyContent: 'center', gap: 10 },
  cell: {
    flex: 1,
    maxWidth: 110,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: theme.radius.sm,
    borderColor: theme.color('primary.300'),
    backgroundColor: theme.color('primary24'),
  },
  // A wider border would take its room from the neighbours.
  active: {
    borderColor: theme.color('primary.600'),
    boxShadow: `inset 0 0 0 3px ${theme.color('primary.600')}`,
    backgroundColor: theme.color('white'),
  },
  refused: { borderColor: theme.color('error.500') },
  // Never seen, but as large as the cells: so it is found by touch with a screen reader, and scrolled into view whole.
  input: { ...StyleSheet.absoluteFill, opacity: 0, fontSize: 16, pointerEvents: 'none' },
}))

/** A PIN, one cell for each digit. Whoever looks on sees how many digits there are, and none of them. */
export function PinInputField({ code, setCode, maxLength, isRefused = false, onSubmit }: PinInputFieldProps) {
  const styles = useStyles()
  const isWide = useMdMediaQuery()
  const { height } = useGetScreenDimension()
  const cellHeight = isWide && height >= 1000 ? 112 : 70
  const input = useRef<ComponentRef<typeof TextInput>>(null)
  const [isFocused, setFocused] = useState(false)
  useDigitKeys(input)
  const active = isFocused ? Math.min(code.length, maxLength - 1) : undefined

  function type(text: string) {
    const digits = text.replace(/\D/g, '')
    // The last ones count: somebody before may have typed a PIN, or a part of one, and gone.
    setCode((isRefused ? digits.slice(code.length) : digits).slice(-maxLength))
  }

  return (
    <Pressable tabIndex={-1} accessible={false} onPress={() => input.current?.focus()}>
      <View aria-hidden style={styles.cells}>
        {Array.from({ length: maxLength }, (_, i) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its position
            key={i}
            style={[styles.cell, { height: cellHeight }, i === active && styles.active, isRefused && styles.refused]}
          >
            <UIText size={32} weight="semiBold" color="primary.700">
              {i < code.length ? '•' : '-'}
            </UIText>
          </View>
        ))}
      </View>
      <TextInput
        ref={input}
        aria-label={`PIN with ${maxLength} digits`}
        aria-invalid={isRefused}
        value={code}
        onChangeText={type}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        onSubmitEditing={onSubmit}
        blurOnSubmit={Platform.OS !== 'web'}
        secureTextEntry
        autoCapitalize="none"
        autoCorrect={false}
        spellCheck={false}
        keyboardType="number-pad"
        returnKeyType="done"
        // Also keeps browsers from storing the PIN as a password.
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        caretHidden
        style={styles.input}
      />
    </Pressable>
  )
}
