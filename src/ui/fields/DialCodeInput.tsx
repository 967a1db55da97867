import chevronDown from 'lucide/dist/esm/icons/chevron-down.mjs'
import { useMemo, useState } from 'react'
import { Pressable } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { useTheme } from '@/ui/theme/theme'
import { firstMatches } from './autocomplete'
import { DIAL_CODES } from './dialCodes'
import { LuAutocompleteInput } from './LuAutocompleteInput'

type DialCodeInputProps = { value: string; onChange: (code: string) => void; disabled?: boolean }

/** The calling code before a phone number: a small box that opens the search through all of them. */
export function DialCodeInput({ value, onChange, disabled }: DialCodeInputProps) {
  const theme = useTheme()
  const [query, setQuery] = useState('')
  const items = useMemo(() => firstMatches(DIAL_CODES, query), [query])
  return (
    <LuAutocompleteInput
      singleSelection
      placeholder="Country Code"
      placement="bottom left"
      selectedValue={value}
      items={items}
      onQueryChange={setQuery}
      onSelectItem={onChange}
      CustomTrigger={opener => (
        <Pressable
          role="button"
          aria-label={`Country Code ${value}`}
          disabled={disabled}
          {...opener}
          style={{
            width: 64,
            height: 48,
            alignItems: 'center',
            justifyContent: 'center',
            borderWidth: 1,
            borderRadius: theme.radius.sm,
            borderColor: theme.color(disabled ? 'black38' : value ? 'primary.600' : 'black60'),
            backgroundColor: theme.color('white'),
          }}
        >
          {value ? (
            <UIText size={16}>{value}</UIText>
          ) : (
            <LuIcon name={chevronDown} color={disabled ? 'black38' : 'black60'} />
          )}
        </Pressable>
      )}
    />
  )
}
