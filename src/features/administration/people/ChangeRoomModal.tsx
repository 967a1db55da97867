import { useState } from 'react'
import { View } from 'react-native'
import { latestOf, useReadAnew } from '@/core/api/latestOf'
import { type TeacherSummary, useChangeRoomMutation, usersApi } from '@/core/api/users'
import { isSame, mergeChanges } from '@/core/utils/mergeChanges'
import { UIText } from '@/ui/basics/UIText'
import { RoomSearch } from '@/ui/forms/RoomSearch'
import { LuModal } from '@/ui/overlays/LuModal'
import { Person } from '@/ui/people/Person'
import { GroupCards } from './GroupCards'

type ChangeRoomModalProps = { teacher: TeacherSummary; onClose: () => void }

/** Puts a teacher into other groups. */
export function ChangeRoomModal({ teacher, onClose }: ChangeRoomModalProps) {
  const [changeRoom] = useChangeRoomMutation()
  const { ref_id: userId, name, official_email, avatar, rooms: before = [] } = teacher
  const [rooms, setRooms] = useState(before)
  const readRooms = useReadAnew(usersApi.endpoints.teacherClassrooms)

  async function save() {
    const latest = await latestOf(
      readRooms({ teacherId: userId, params: { page: 1, per_page: 100 } }),
      all => all.rooms,
    )
    const changed = latest ? mergeChanges(before, rooms, latest) : rooms
    return changeRoom({ userId, body: { user: { group_ids: changed.map(({ _id }) => _id) } } })
  }

  return (
    <LuModal
      isOpen
      onClose={onClose}
      headingText="LABEL_CHANGE_GROUP"
      primaryBtnText="BTN_CHANGE"
      secondaryBtnText="BTN_CANCEL"
      hasChoices={!isSame(rooms, before)}
      onSubmit={save}
      minH={520}
    >
      <View style={{ gap: 12 }}>
        <UIText text="HINT_CHANGE_GROUP" weight="semiBold" />
        <Person name={name} photo={avatar?.url} about={official_email} />
        <RoomSearch
          placeholder="LABEL_SEARCH"
          without={[...before, ...rooms].map(({ _id }) => _id)}
          onSelect={({ ref_id, name, email }) => setRooms([...rooms, { _id: ref_id, name, email }])}
        />
        <GroupCards groups={rooms} onRemove={id => setRooms(rooms.filter(({ _id }) => _id !== id))} />
      </View>
    </LuModal>
  )
}
