import type { Group } from '@/core/api/groups'
import { written } from '@/core/texts/translate'
import { LuFilterPopover, type LuFilterPopoverProps } from '@/ui/lists/LuFilterPopover'
import { AcronymLogo } from '@/ui/people/AcronymLogo'

type FilterRoomProps = Pick<LuFilterPopoverProps, 'initialValues' | 'onApply' | 'onClear'> & {
  items: Pick<Group, 'ref_id' | 'name'>[]
}

/** Narrows the list of students to some groups, which are named by their `ref_id`. */
export const FilterRoom = ({ items, ...filter }: FilterRoomProps) => (
  <LuFilterPopover
    {...filter}
    title="LABEL_FILTER_GROUPS"
    filterItems={items.map(({ ref_id, name }) => ({
      label: written(name),
      value: ref_id,
      picture: <AcronymLogo text={name} size={24} />,
    }))}
  />
)
