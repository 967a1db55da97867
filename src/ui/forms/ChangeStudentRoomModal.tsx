import x from 'lucide/dist/esm/icons/x.mjs'
import { type ComponentProps, useState } from 'react'
import { View } from 'react-native'
import { childrenApi, useChangeStudentRoomMutation } from '@/core/api/children'
import { latestOf, useReadAnew } from '@/core/api/latestOf'
import type { GroupMembership } from '@/core/api/records'
import { translate } from '@/core/texts/translate'
import { isSame } from '@/core/utils/mergeChanges'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { UISwitch } from '@/ui/choices/UISwitch'
import { StyledCardWrapper } from '@/ui/layout/StyledCardWrapper'
import { LuModal } from '@/ui/overlays/LuModal'
import { AcronymLogo } from '@/ui/people/AcronymLogo'
import { Person } from '@/ui/people/Person'
import { StudentCard } from '@/ui/people/StudentCard'
import { themed } from '@/ui/theme/theme'
import { RoomSearch } from './RoomSearch'
import {
  hasDefault,
  onLatest,
  type RoomRow,
  stayingRooms,
  toMemberships,
  toRows,
  withDefault,
  withoutRoom,
  withRoom,
} from './roomRows'

/** A row of the staff's lists, or as much of a child's record. */
export type StudentInRooms = ComponentProps<typeof StudentCard>['student'] & {
  ref_id: string
  rooms?: GroupMembership[]
}

type ChangeStudentRoomModalProps = {
  /** The dialog is open while there is one. */
  student?: StudentInRooms
  onClose: () => void
}

/** Puts a child into other rooms, and says where it spends its day as a rule. */
export const ChangeStudentRoomModal = ({ student, onClose }: ChangeStudentRoomModalProps) =>
  student && <OpenModal key={student.ref_id} student={student} onClose={onClose} />

const useStyles = themed(theme => ({
  body: { gap: theme.space(3) },
  room: { gap: theme.space(3) },
  name: { flex: 1, minWidth: 0 },
  default: { alignItems: 'center', gap: 2 },
  // There from the start: the switches of all rooms stand below each other.
  remove: { width: 24, alignItems: 'center' },
}))

function OpenModal({ student, onClose }: Required<ChangeStudentRoomModalProps>) {
  const styles = useStyles()
  const [changeStudentRoom] = useChangeStudentRoomMutation()
  // Taken once: what is read anew meanwhile changes nothing under the hands of whoever is at work here.
  const [before] = useState(() => toRows(student.rooms))
  const [rows, setRows] = useState(before)
  const readChild = useReadAnew(childrenApi.endpoints.student)
  const [error, setError] = useState('')

  async function save() {
    setError(hasDefault(rows) ? '' : 'Please set a default group')
    if (!hasDefault(rows)) return undefined
    const latest = await latestOf(readChild({ childId: student.ref_id }), ({ rooms }) => rooms && toRows(rooms))
    const changed = latest ? onLatest(before, rows, latest) : rows
    const child = { group_memberships_attributes: toMemberships(changed) }
    return changeStudentRoom({ studentId: student.ref_id, body: { child } })
  }

  return (
    <LuModal
      isOpen
      onClose={onClose}
      headingText="LABEL_CHANGE_GROUP"
      primaryBtnText="BTN_CHANGE"
      secondaryBtnText="BTN_CANCEL"
      submitDisabled={rows.length === 0}
      hasChoices={!isSame(rows, before)}
      onSubmit={save}
      minH={520}
    >
      <View style={styles.body}>
        <UIText text="HINT_CHANGE_STUDENT_GROUP" weight="semiBold" />
        <StudentCard
          student={student}
          fact={{
            title: 'LABEL_GROUP',
            value: student.rooms?.map(({ name }) => name).join(', ') || 'Unallocated',
          }}
        />
        <RoomSearch placeholder="LABEL_GROUP" onSelect={room => setRows(withRoom(rows, room))} />
        {stayingRooms(rows).map(row => (
          <RoomCard
            key={row.group_id}
            row={row}
            onDefaultChange={isOn => {
              if (isOn) setError('')
              setRows(withDefault(rows, row.group_id, isOn))
            }}
            onRemove={() => setRows(withoutRoom(rows, row))}
          />
        ))}
        {error && (
          <UIText role="alert" color="error.500">
            {error}
          </UIText>
        )}
      </View>
    </LuModal>
  )
}

type RoomCardProps = { row: RoomRow; onDefaultChange: (isOn: boolean) => void; onRemove: () => void }

function RoomCard({ row: { name, email, primary }, onDefaultChange, onRemove }: RoomCardProps) {
  const styles = useStyles()
  return (
    <StyledCardWrapper borderColor="gray.300" style={styles.room}>
      <View style={styles.name}>
        <Person name={name} photo={<AcronymLogo text={name} />} about={email} />
      </View>
      <View style={styles.default}>
        <UIText aria-hidden size={12} color="black60">
          Default?
        </UIText>
        <UISwitch aria-label={`Default? ${name}`} isChecked={primary} onToggle={onDefaultChange} />
      </View>
      <View style={styles.remove}>
        {!primary && (
          <LuTouchableOpacity aria-label={`${translate('LABEL_REMOVE')} ${name}`} onPress={onRemove}>
            <LuIcon name={x} size={20} color="error.500" />
          </LuTouchableOpacity>
        )}
      </View>
    </StyledCardWrapper>
  )
}
