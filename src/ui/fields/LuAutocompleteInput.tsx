import { useSmMediaQuery } from '@/ui/theme/responsive'
import type { LuAutocompleteInputProps } from './autocomplete'
import { LuAutocompleteInputLg } from './LuAutocompleteInputLg'
import { LuAutocompleteInputSm } from './LuAutocompleteInputSm'

/** Searches a list and picks from it. The owner keeps the query and offers what fits it, as with `firstMatches`. */
export const LuAutocompleteInput = <Value,>(search: LuAutocompleteInputProps<Value>) =>
  useSmMediaQuery() ? <LuAutocompleteInputSm {...search} /> : <LuAutocompleteInputLg {...search} />
