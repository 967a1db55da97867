import search from 'lucide/dist/esm/icons/search.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { type ComponentRef, useRef, useState } from 'react'
import { type StyleProp, TextInput, type TextInputProps, View, type ViewStyle } from 'react-native'
import { translate } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { litFrame } from '@/ui/theme/fieldStyles'
import { fonts, themed, useTheme } from '@/ui/theme/theme'
import { useDebouncedQueryState } from './useDebouncedQueryState'

type SearchEntryProps = Omit<TextInputProps, 'onChange' | 'onFocus' | 'onBlur' | 'style'> & {
  isDisabled?: boolean
  style?: StyleProp<ViewStyle>
}

const useStyles = themed(theme => ({
  text: {
    width: '100%',
    height: 44,
    paddingLeft: theme.space(4),
    paddingRight: theme.space(11),
    borderWidth: 1,
    borderColor: theme.color('gray.300'),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('primary12'),
    fontFamily: fonts.regular,
    fontSize: 16,
    color: theme.color('black87'),
    outlineStyle: 'none' as never,
  },
  icon: {
    position: 'absolute',
    right: 0,
    top: 0,
    bottom: 0,
    width: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
}))

/** The line that one types into to search, with a cross that empties it. */
export function SearchEntry({ value, onChangeText, placeholder, isDisabled, style, ...entry }: SearchEntryProps) {
  const theme = useTheme()
  const styles = useStyles()
  const text = useRef<ComponentRef<typeof TextInput>>(null)
  const [isFocused, setFocused] = useState(false)

  function clear() {
    onChangeText?.('')
    text.current?.focus()
  }

  return (
    <View style={[{ width: '100%' }, style]}>
      <TextInput
        role="searchbox"
        aria-label={translate(placeholder)}
        autoComplete="off"
        enterKeyHint="search"
        placeholder={translate(placeholder)}
        placeholderTextColor={theme.color('black48')}
        // Browsers give the focus to what can only be read.
        {...{ readOnly: isDisabled, disabled: isDisabled }}
        {...entry}
        ref={text}
        value={value}
        onChangeText={onChangeText}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.text, isFocused && litFrame(theme)]}
      />
      {value && !isDisabled ? (
        <LuTouchableOpacity testID="searchInput" aria-label="BTN_CLEAR" onPress={clear} style={styles.icon}>
          <LuIcon name={x} color="black60" />
        </LuTouchableOpacity>
      ) : (
        <View testID="searchInput" style={[styles.icon, { pointerEvents: 'none' }]}>
          <LuIcon name={search} color="black60" />
        </View>
      )}
    </View>
  )
}

type LuSearchInputProps = Omit<SearchEntryProps, 'onChangeText'> & { onChange: (text: string) => void }

/** The search field of a list: it reports its text after a pause in typing. `value` is only what it starts with. */
export function LuSearchInput({ value, onChange, ...entry }: LuSearchInputProps) {
  const [text, setText] = useDebouncedQueryState(onChange, value)
  return (
    <SearchEntry
      nativeID="search"
      testID="searchInput"
      // It searches by itself. In a form the key would send that.
      onKeyPress={event => event.nativeEvent.key === 'Enter' && event.preventDefault()}
      {...entry}
      value={text}
      onChangeText={setText}
    />
  )
}
