import { View } from 'react-native'
import { useAllGroupsQuery } from '@/core/api/groups'
import { written } from '@/core/texts/translate'
import { RetryButton } from '@/ui/basics/RetryButton'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { AcronymLogo } from '@/ui/people/AcronymLogo'
import { ChosenChips } from '@/ui/people/ChosenChips'

type GroupsMultiSelectProps = {
  /** The chosen groups by their `ref_id`. */
  value: readonly string[]
  onSelectGroup: (id: string) => void
  onRemoveGroup: (id: string) => void
  /** Asks the school for nothing yet. */
  skipApi?: boolean
}

/** Picks some of the school's groups for a form. */
export function GroupsMultiSelect({ value, onSelectGroup, onRemoveGroup, skipApi }: GroupsMultiSelectProps) {
  const { data: groups, isError, refetch } = useAllGroupsQuery(undefined, { skip: skipApi })
  if (isError && !groups) return <RetryButton onPress={refetch} />
  const [chosen, others] = [true, false].map(isChosen =>
    (groups ?? []).filter(({ ref_id }) => value.includes(ref_id) === isChosen),
  )
  return (
    <View style={{ gap: 8 }}>
      <LuDropdown
        label="LABEL_GROUP_NAME"
        items={others!.map(({ ref_id, name, avatar }) => ({ value: ref_id, name: written(name), avatar: avatar?.url }))}
        onChange={onSelectGroup}
      />
      <ChosenChips
        items={chosen!.map(({ ref_id, name, email }) => ({
          id: ref_id,
          name: email ? `${name} (${email})` : name,
          picture: <AcronymLogo text={name} size={24} />,
        }))}
        onRemove={onRemoveGroup}
      />
    </View>
  )
}
