import funnel from 'lucide/dist/esm/icons/funnel.mjs'
import { useState } from 'react'
import { useAllGroupsQuery } from '@/core/api/groups'
import { written } from '@/core/texts/translate'
import { LuIconButton } from '@/ui/basics/LuIconButton'
import { LuFiltersSlide } from '@/ui/lists/LuFiltersSlide'

type TeacherFilterButtonProps = {
  /** The chosen groups by their `ref_id`; null as long as nobody has filtered anything. */
  groupIds: string[] | null
  onApply: (groupIds: string[] | null) => void
}

/** Narrows the list of teachers to some groups. */
export function TeacherFilterButton({ groupIds, onApply }: TeacherFilterButtonProps) {
  const [isOpen, setOpen] = useState(false)
  const { data: groups = [], isError, refetch } = useAllGroupsQuery({ for_uam: 'true' }, { skip: !isOpen })
  const count = groupIds?.length ?? 0
  return (
    <>
      <LuIconButton
        icon={funnel}
        isOn={count > 0}
        aria-label={count > 0 ? `Filter by Groups, ${count} chosen` : 'Filter by Groups'}
        testID="teacherFilterBtn"
        onPress={() => setOpen(true)}
      />
      <LuFiltersSlide
        isOpen={isOpen}
        onClose={() => setOpen(false)}
        title="Apply Filters"
        items={[
          {
            key: 'group',
            label: 'Filter by Groups',
            type: 'multiple',
            options: groups.map(({ ref_id, name }) => ({ label: written(name), value: ref_id })),
            retry: isError && groups.length === 0 ? refetch : undefined,
          },
        ]}
        initialFilterValues={groupIds ? { group: groupIds } : undefined}
        onApplyFilters={({ group }) => onApply((group as string[] | undefined) ?? null)}
      />
    </>
  )
}
