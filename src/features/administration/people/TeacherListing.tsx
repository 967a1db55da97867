import { useCallback, useMemo, useState } from 'react'
import { readOnReturn } from '@/core/api/lists'
import { type TeacherSummary, useGetTeacherListingQuery } from '@/core/api/users'
import { AddTeacherModal } from '@/features/administration/invitations/AddTeacherModal'
import { EmailText } from '@/ui/basics/EmailText'
import type { TableColumn } from '@/ui/lists/LuTable'
import { ChangeRoomModal } from './ChangeRoomModal'
import { PeopleListing, usePeopleQuery } from './PeopleListing'
import type { Farewell } from './PersonActions'
import { nameColumn, phoneColumn, statusColumn } from './personColumns'
import { TeacherFilterButton } from './TeacherFilterButton'
import { TeacherGroups } from './TeacherGroups'
import { TeacherManagementModal } from './TeacherManagementModal'

/** The teachers, with their groups. Whoever leaves hands them on. */
export function TeacherListing() {
  const list = usePeopleQuery({ group: null })
  const read = useGetTeacherListingQuery(list.params, readOnReturn)
  const [moving, setMoving] = useState<TeacherSummary>()
  const [leaving, setLeaving] = useState<{ teacher: TeacherSummary; farewell: Farewell }>()
  const sayFarewell = useCallback(
    (teacher: TeacherSummary, farewell: Farewell) => setLeaving({ teacher, farewell }),
    [],
  )

  const columns = useMemo(
    (): TableColumn<TeacherSummary>[] => [
      nameColumn('teacher', 170),
      {
        title: 'LABEL_GROUPS',
        width: 183,
        cell: teacher => <TeacherGroups teacher={teacher} onChange={setMoving} />,
      },
      phoneColumn,
      {
        title: 'LABEL_OFFICIAL_EMAIL',
        width: 185,
        cell: ({ official_email }) => <EmailText email={official_email} numberOfLines={2} />,
      },
      statusColumn,
    ],
    [],
  )

  return (
    <>
      <PeopleListing
        roleName="teacher"
        list={list}
        read={read}
        columns={columns}
        InvitationForm={AddTeacherModal}
        onFarewell={sayFarewell}
      >
        <TeacherFilterButton groupIds={list.filters.group ?? null} onApply={group => list.changeFilters({ group })} />
      </PeopleListing>
      {moving && <ChangeRoomModal teacher={moving} onClose={() => setMoving(undefined)} />}
      {leaving && <TeacherManagementModal {...leaving} onClose={() => setLeaving(undefined)} />}
    </>
  )
}
