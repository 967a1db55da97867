import chevronDown from 'lucide/dist/esm/icons/chevron-down.mjs'
import { View } from 'react-native'
import { Countries } from './countries'
import { LuInput } from './LuInput'
import { NameAutocompleteInput } from './NameAutocompleteInput'

const names = Countries.map(country => country.name)

type CountryAutocompleteInputProps = {
  /** The country's name, as `Countries` has it. */
  value?: string
  onSelect: (name: string) => void
  /** The field was left, or its search closed. */
  onBlur?: () => void
  hiddenCountries?: readonly string[]
}

/** The country of an address: a field that shows the choice and opens the search. */
export const CountryAutocompleteInput = ({
  value,
  onSelect,
  onBlur,
  hiddenCountries,
}: CountryAutocompleteInputProps) => (
  <NameAutocompleteInput
    names={names}
    hidden={hiddenCountries}
    placeholder="Country"
    selectedValue={value}
    onSelect={onSelect}
    onClose={onBlur}
    CustomTrigger={({ ref, ...opener }) => (
      <View ref={ref}>
        <LuInput
          testID="searchCountryInput"
          label="Country"
          value={value}
          rightIcon={chevronDown}
          disabled
          {...opener}
          // The focus that goes into the search has not left the field.
          onBlur={opener['aria-expanded'] ? undefined : onBlur}
        />
      </View>
    )}
  />
)
