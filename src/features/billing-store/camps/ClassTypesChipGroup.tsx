import { View } from 'react-native'
import { useAllGroupsQuery } from '@/core/api/groups'
import { translate, written } from '@/core/texts/translate'
import { RetryButton } from '@/ui/basics/RetryButton'
import { ColorChip } from '@/ui/choices/ColorChips'
import { toggleGroup } from '@/ui/lists/groupFilter'

type ClassTypesChipGroupProps = {
  /** The chosen groups by their `ref_id`. A form hands in an empty text before the first choice. */
  value: string[] | ''
  onChange: (ids: string[]) => void
}

/** The school's groups, of which any number can be chosen. */
export function ClassTypesChipGroup({ value, onChange }: ClassTypesChipGroupProps) {
  const { data: groups = [], isError, refetch } = useAllGroupsQuery()
  if (isError && groups.length === 0) return <RetryButton onPress={refetch} />
  const chosen = value || []
  return (
    <View
      role="group"
      aria-label={translate('LABEL_SPECIFY_GROUPS')}
      style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8, minHeight: 44 }}
    >
      {groups.map(({ ref_id, name }) => (
        <ColorChip
          key={ref_id}
          role="checkbox"
          aria-checked={chosen.includes(ref_id)}
          label={written(name)}
          onPress={() => onChange(toggleGroup(chosen, ref_id))}
        />
      ))}
    </View>
  )
}
