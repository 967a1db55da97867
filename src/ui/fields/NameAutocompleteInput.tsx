import { useState } from 'react'
import { firstMatches, type LuAutocompleteInputProps } from './autocomplete'
import { LuAutocompleteInput } from './LuAutocompleteInput'

type NameAutocompleteInputProps = Omit<
  LuAutocompleteInputProps,
  'query' | 'onQueryChange' | 'items' | 'onSelectItem'
> & {
  names: readonly string[]
  /** Names that are never offered. */
  hidden?: readonly string[]
  onSelect: (name: string) => void
}

/** Searches a fixed list of names, where a name is also what forms hold. */
export function NameAutocompleteInput({ names, hidden = [], onSelect, ...search }: NameAutocompleteInputProps) {
  const [query, setQuery] = useState('')
  const items = names.filter(name => !hidden.includes(name)).map(name => ({ label: name, value: name }))
  return (
    <LuAutocompleteInput
      {...search}
      query={query}
      onQueryChange={setQuery}
      items={firstMatches(items, query)}
      onSelectItem={onSelect}
    />
  )
}
