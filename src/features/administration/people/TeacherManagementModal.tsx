import { useState } from 'react'
import { View } from 'react-native'
import {
  type TeacherSummary,
  useDeleteTeacherMutation,
  useGetTeacherListingQuery,
  useUserStateUpdateMutation,
} from '@/core/api/users'
import { UserState } from '@/core/enums/users'
import { translate } from '@/core/texts/translate'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'
import { searchNote } from '@/ui/fields/autocomplete'
import { LuAutocompleteInput } from '@/ui/fields/LuAutocompleteInput'
import { LuModal } from '@/ui/overlays/LuModal'
import { UIProfileCard } from '@/ui/people/UIProfileCard'
import { GroupCards } from './GroupCards'
import type { Farewell } from './PersonActions'

const texts = {
  archive: {
    heading: 'LABEL_ARCHIVE_USER',
    question: 'QUEST_ARCHIVE_TEACHER',
    button: 'BTN_ARCHIVE',
    testID: 'archiveUser',
  },
  delete: {
    heading: 'LABEL_DELETE_USER',
    question: 'QUEST_DELETE_TEACHER',
    button: 'BTN_DELETE',
    testID: 'deleteUser',
  },
} satisfies Record<Farewell, object>

type TeacherManagementModalProps = { teacher: TeacherSummary; farewell: Farewell; onClose: () => void }

/** Lets a teacher go, once it is said who takes over the classes. */
export function TeacherManagementModal({ teacher, farewell, onClose }: TeacherManagementModalProps) {
  const [userStateUpdate] = useUserStateUpdateMutation()
  const [deleteTeacher] = useDeleteTeacherMutation()
  const [assignees, setAssignees] = useState<TeacherSummary[]>([])
  const { ref_id: userId, name, rooms = [] } = teacher
  const { heading, question, button, testID } = texts[farewell]

  function send() {
    const ids = assignees.map(({ ref_id }) => ref_id)
    return farewell === 'archive'
      ? userStateUpdate({ userId, body: { user: { state: UserState.ARCHIVE, new_assignees: ids } } })
      : deleteTeacher({ userId, body: { user: { ids } } })
  }

  return (
    <LuModal
      isOpen
      onClose={onClose}
      headingText={heading}
      primaryBtnText={button}
      btnBgColor="error.600"
      secondaryBtnText="BTN_CANCEL"
      submitDisabled={rooms.length > 0 && assignees.length === 0}
      hasChoices={assignees.length > 0}
      onSubmit={send}
      minH={520}
    >
      <View style={{ gap: 12 }}>
        <UIText>{translate(question, { name })}</UIText>
        <GroupCards groups={rooms} />
        <UIText weight="semiBold" style={{ marginTop: 8 }}>{`${translate('LABEL_ASSIGN_TO')}:`}</UIText>
        <TeacherSearch
          testID={testID}
          without={[teacher, ...assignees].map(({ ref_id }) => ref_id)}
          onSelect={assignee => setAssignees([...assignees, assignee])}
        />
        {assignees.map(({ ref_id, name, avatar, official_email }) => (
          <UIProfileCard
            key={ref_id}
            id={ref_id}
            name={name}
            profile={avatar?.url}
            email={official_email}
            paddingVertical={8}
            onDeselect={id => setAssignees(assignees.filter(other => other.ref_id !== id))}
          />
        ))}
      </View>
    </LuModal>
  )
}

type TeacherSearchProps = {
  testID: string
  /** Those who aren't offered, by their `ref_id`. */
  without: string[]
  onSelect: (teacher: TeacherSummary) => void
}

function TeacherSearch({ testID, without, onSelect }: TeacherSearchProps) {
  const [query, setQuery] = useState('')
  const { data, isError, refetch } = useGetTeacherListingQuery({ query, filter: null, page: 1, per_page: 10 })
  const found = (data?.users ?? []).filter(({ ref_id }) => !without.includes(ref_id))
  if (isError) return <RetryButton onPress={refetch} />
  return (
    <LuAutocompleteInput
      placeholder="LABEL_SEARCH"
      testID={testID}
      query={query}
      onQueryChange={setQuery}
      items={found.map(({ ref_id, name, avatar }) => ({ label: name, value: ref_id, imageUrl: avatar?.url }))}
      itemsHaveAvatars
      note={searchNote(found, data?.users, data?.meta.total)}
      onSelectItem={id => onSelect(found.find(({ ref_id }) => ref_id === id)!)}
    />
  )
}
