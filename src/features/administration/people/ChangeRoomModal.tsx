import { useState } from 'react'
import { View } from 'react-native'
import { type TeacherSummary, useChangeRoomMutation } from '@/core/api/users'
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

  return (
    <LuModal
      isOpen
      onClose={onClose}
      headingText="LABEL_CHANGE_GROUP"
      primaryBtnText="BTN_CHANGE"
      secondaryBtnText="BTN_CANCEL"
      onSubmit={() => changeRoom({ userId, body: { user: { group_ids: rooms.map(({ _id }) => _id) } } })}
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
