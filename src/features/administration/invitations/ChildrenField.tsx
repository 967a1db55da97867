import { useField } from 'react-final-form'
import { ChildSearchField } from '@/ui/forms/ChildSearchField'
import type { PickedPerson } from '@/ui/forms/PeopleSearchField'

/** The children of whoever is invited. */
export function ChildrenField({ label }: { label: string }) {
  const { value, onChange } = useField<PickedPerson[]>('children').input
  const chosen = value || []
  return (
    <ChildSearchField
      label={label}
      value={chosen}
      onSelectParent={child => onChange([...chosen, child])}
      onRemoveParent={id => onChange(chosen.filter(({ _id }) => _id !== id))}
    />
  )
}
