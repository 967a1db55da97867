import { useState } from 'react'
import { View } from 'react-native'
import { useStudentsQuery } from '@/core/api/children'
import { useAllGroupsQuery } from '@/core/api/groups'
import { translate, written } from '@/core/texts/translate'
import { ListAnswer } from '@/shell/pages/ListAnswer'
import { Loader } from '@/ui/basics/Loader'
import { RetryButton } from '@/ui/basics/RetryButton'
import { ChipStrip } from '@/ui/choices/ChipStrip'
import { LuChipGroup } from '@/ui/choices/LuChipGroup'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { LuSearchInput } from '@/ui/fields/LuSearchInput'
import { LuAccordion } from '@/ui/layout/LuAccordion'
import { PeopleChoice } from './PeopleChoice'

type GroupPermissionAccordianProps = {
  /** The room to which the item belongs: its families see it already. */
  entityGroupId?: string
  viewableParentIds: string[]
  onViewableParentIdsChange: (ids: string[]) => void
}

/** Chooses parents by their children, and these by their rooms. */
export const GroupPermissionAccordian = (choice: GroupPermissionAccordianProps) => (
  <LuAccordion title="LABEL_GROUPS" borderColor="black12">
    <Families {...choice} />
  </LuAccordion>
)

function Families({ entityGroupId, viewableParentIds, onViewableParentIdsChange }: GroupPermissionAccordianProps) {
  const [query, setQuery] = useState('')
  /** None until somebody has chosen rooms. */
  const [group, setGroup] = useState<string[]>()
  const groupsRead = useAllGroupsQuery()
  const rooms = groupsRead.data?.filter(({ ref_id }) => ref_id !== entityGroupId)
  const filter = { group, stage: null, state: null }
  const childrenRead = useStudentsQuery({ params: { page: 1, per_page: 200, query, filter } }, { skip: !group })
  const parents = translate('LABEL_PARENTS')

  if (!rooms) return groupsRead.isError ? <RetryButton onPress={groupsRead.refetch} /> : <Loader />
  return (
    <View style={{ gap: 12 }}>
      <LuSearchInput nativeID="searchStudents" placeholder="LABEL_SEARCH_STUDENT" value={query} onChange={setQuery} />
      <ChipStrip>
        <LuChipGroup
          aria-label={translate('LABEL_GROUPS')}
          onSelectionChange={chosen => setGroup(chosen.map(i => rooms[i]!.ref_id))}
          style={{ flexWrap: 'nowrap' }}
        >
          {rooms.map(({ ref_id, name }) => (
            <LuChipItem key={ref_id}>{written(name)}</LuChipItem>
          ))}
        </LuChipGroup>
      </ChipStrip>
      {group && (
        <ListAnswer read={childrenRead}>
          {({ children, meta }) => (
            <PeopleChoice
              rows={children.map(({ ref_id, name, avatar, parents: own }) => ({
                id: ref_id,
                name,
                avatar,
                personIds: own.map(({ _id }) => _id),
                parent: own[0]?.name,
              }))}
              total={meta.total}
              viewerIds={viewableParentIds}
              onChange={onViewableParentIdsChange}
              rowTestID="studentSelect"
              columns={['LABEL_STUDENTS', parents]}
            />
          )}
        </ListAnswer>
      )}
    </View>
  )
}
