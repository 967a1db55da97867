import { useState } from 'react'
import { type Group, useGroupsQuery } from '@/core/api/groups'
import { RetryButton } from '@/ui/basics/RetryButton'
import { searchNote } from '@/ui/fields/autocomplete'
import { LuAutocompleteInput } from '@/ui/fields/LuAutocompleteInput'

type RoomSearchProps = {
  placeholder: string
  /** Rooms that aren't offered, by their `ref_id`. */
  without?: readonly string[]
  onSelect: (room: Group) => void
}

/** Searches the rooms of the school for one to add. */
export function RoomSearch({ placeholder, without = [], onSelect }: RoomSearchProps) {
  const [query, setQuery] = useState('')
  const { data, isError, refetch } = useGroupsQuery({ params: { page: 1, per_page: 5, query } })
  const found = (data?.rooms ?? []).filter(({ ref_id }) => !without.includes(ref_id))
  if (isError) return <RetryButton onPress={refetch} />
  return (
    <LuAutocompleteInput
      placeholder={placeholder}
      testID="roomSearchInput"
      query={query}
      onQueryChange={setQuery}
      items={found.map(({ name, ref_id, avatar }) => ({ label: name, value: ref_id, imageUrl: avatar?.url }))}
      note={searchNote(found, data?.rooms, data?.meta.total)}
      onSelectItem={id => onSelect(found.find(({ ref_id }) => ref_id === id)!)}
    />
  )
}
