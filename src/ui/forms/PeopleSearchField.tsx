import { View } from 'react-native'
import type { Attachment } from '@/core/api/attachments'
import type { Words } from '@/core/texts/translate'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'
import { searchNote } from '@/ui/fields/autocomplete'
import { LuAutocompleteInput } from '@/ui/fields/LuAutocompleteInput'
import { ChosenChips } from '@/ui/people/ChosenChips'
import { LuAvatar } from '@/ui/people/LuAvatar'

/** Somebody whom a form has picked, by the `ref_id` of the lists. */
export type PickedPerson = { _id: string; name: string; avatar?: Attachment | null }

type PeopleSearchFieldProps = {
  label?: Words
  placeholder: string
  /** Whoever is picked is shown: the form keeps the people, not only their ids. */
  value: readonly PickedPerson[]
  onSelect: (person: PickedPerson) => void
  onRemove: (id: string) => void
  query: string
  onQueryChange: (query: string) => void
  /** The school's answer for the query. */
  found?: readonly { ref_id: string; name: string; avatar?: Attachment | null }[]
  /** How many there are over all pages of the answer. */
  total?: number
  isError: boolean
  refetch: () => unknown
}

/** Searches the people of the school and keeps those who are picked as chips. */
export function PeopleSearchField(props: PeopleSearchFieldProps) {
  const { label, placeholder, value, onSelect, onRemove, query, onQueryChange, found, total, isError, refetch } = props
  const offered = (found ?? []).filter(({ ref_id }) => value.every(({ _id }) => _id !== ref_id))
  const chips = (
    <ChosenChips
      items={value.map(({ _id, name, avatar }) => ({
        id: _id,
        name,
        picture: <LuAvatar size={24} source={avatar?.url} name={name} />,
      }))}
      onRemove={onRemove}
    />
  )
  return (
    <View style={{ gap: 8 }}>
      {label && <UIText text={label} weight="semiBold" />}
      {isError ? (
        <RetryButton onPress={refetch} />
      ) : (
        <LuAutocompleteInput
          placeholder={placeholder}
          placement="top left"
          query={query}
          onQueryChange={onQueryChange}
          items={offered.map(({ ref_id, name, avatar }) => ({ value: ref_id, label: name, imageUrl: avatar?.url }))}
          itemsHaveAvatars
          note={searchNote(offered, found, total)}
          onSelectItem={id => {
            const person = offered.find(({ ref_id }) => ref_id === id)
            if (person) onSelect({ _id: id, name: person.name, avatar: person.avatar })
          }}
          showSelectionsBox
          renderSelections={() => chips}
        />
      )}
      {chips}
    </View>
  )
}
