import { View } from 'react-native'
import { useAgeGroupStagesQuery } from '@/core/api/children'
import { nameValue } from '@/core/texts/nameValue'
import { written } from '@/core/texts/translate'
import { RetryButton } from '@/ui/basics/RetryButton'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { AcronymLogo } from '@/ui/people/AcronymLogo'
import { ChosenChips } from '@/ui/people/ChosenChips'

type AgeGroupSelectProps = {
  /** The chosen age groups by their `_id`. */
  value: readonly string[]
  onSelectAgeGroup: (id: string) => void
  onRemoveAgeGroup: (id: string) => void
}

/** Picks some of the school's age groups for a form. */
export function AgeGroupSelect({ value, onSelectAgeGroup, onRemoveAgeGroup }: AgeGroupSelectProps) {
  const { data, isError, refetch } = useAgeGroupStagesQuery()
  if (isError && !data) return <RetryButton onPress={refetch} />
  const groups = (data?.stages ?? []).map(({ _id, name }) => ({ id: _id, name: nameValue(name) }))
  return (
    <View style={{ gap: 8 }}>
      <LuDropdown
        label="LABEL_NAME"
        items={groups
          .filter(({ id }) => !value.includes(id))
          .map(({ id, name }) => ({ value: id, name: written(name) }))}
        onChange={onSelectAgeGroup}
      />
      <ChosenChips
        items={groups
          .filter(({ id }) => value.includes(id))
          .map(group => ({ ...group, picture: <AcronymLogo text={group.name} size={24} /> }))}
        onRemove={onRemoveAgeGroup}
      />
    </View>
  )
}
