import { NameAutocompleteInput } from '@/ui/fields/NameAutocompleteInput'
import { TriggerField } from '@/ui/fields/TriggerField'
import { Countries } from './countries'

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
    CustomTrigger={opener => (
      <TriggerField {...opener} testID="searchCountryInput" label="Country" value={value} onBlur={onBlur} />
    )}
  />
)
