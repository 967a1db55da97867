import { useState } from 'react'
import { View } from 'react-native'
import { useGetTeacherListingQuery } from '@/core/api/users'
import { ListAnswer } from '@/shell/pages/ListAnswer'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuSearchInput } from '@/ui/fields/LuSearchInput'
import { LuAccordion } from '@/ui/layout/LuAccordion'
import { PeopleChoice } from './PeopleChoice'

type TeacherPermissionAccordianProps = {
  viewableTeacherIds: string[]
  onViewableTeacherIdsChange: (ids: string[]) => void
}

/** Chooses among the other teachers. */
export const TeacherPermissionAccordian = (choice: TeacherPermissionAccordianProps) => (
  <LuAccordion title="LABEL_TEACHERS" borderColor="black12">
    <Teachers {...choice} />
  </LuAccordion>
)

function Teachers({ viewableTeacherIds, onViewableTeacherIdsChange }: TeacherPermissionAccordianProps) {
  const { userMatchesId } = useUserAuthority()
  const [query, setQuery] = useState('')
  const read = useGetTeacherListingQuery({ page: 1, per_page: 100, query })
  return (
    <View style={{ gap: 12 }}>
      <LuSearchInput nativeID="searchTeachers" placeholder="LABEL_SEARCH_TEACHERS" value={query} onChange={setQuery} />
      <ListAnswer read={read}>
        {({ users, meta }) => {
          const others = users.filter(({ ref_id }) => !userMatchesId(ref_id))
          return (
            <PeopleChoice
              rows={others.map(({ ref_id, name, avatar }) => ({ id: ref_id, name, avatar, personIds: [ref_id] }))}
              total={meta.total - (users.length - others.length)}
              viewerIds={viewableTeacherIds}
              onChange={onViewableTeacherIdsChange}
              rowTestID="teacherSelect"
            />
          )
        }}
      </ListAnswer>
    </View>
  )
}
