import { useMemo, useState } from 'react'
import { useStudentsQuery } from '@/core/api/children'
import { useAllGroupsQuery } from '@/core/api/groups'
import { readOnReturn } from '@/core/api/lists'
import { ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import type { ListState } from '@/shell/pages/useListQuery'
import { useToday } from '@/ui/basics/useToday'
import { ChangeStudentRoomModal } from '@/ui/forms/ChangeStudentRoomModal'
import { LuTable } from '@/ui/lists/LuTable'
import { ChangeStudentJoinDateModal } from './ChangeStudentJoinDateModal'
import { StudentRemovalModal } from './StudentRemovalModal'
import { type StudentDialog, studentColumns } from './studentColumns'
import type { StudentFilters } from './studentFilters'

/** The students who fit the search and the filters, a page at a time, and what can be done about each. */
export function StudentListing({ list }: { list: ListState<StudentFilters> }) {
  const { params, filters, changeFilters, pages } = list
  const read = useStudentsQuery({ params }, readOnReturn)
  const { data: groups = [] } = useAllGroupsQuery()
  const today = useToday()
  const [dialog, setDialog] = useState<StudentDialog>()
  const close = () => setDialog(current => (current === dialog ? undefined : current))

  // biome-ignore lint/correctness/useExhaustiveDependencies: another `changeFilters` does the same
  const columns = useMemo(
    () => studentColumns({ filters, onFiltersChange: changeFilters, groups, today, onOpen: setDialog }),
    [filters, groups, today],
  )

  return (
    <>
      <ListAnswer read={read}>
        {({ children }) => <LuTable label="LABEL_STUDENTS" columns={columns} data={children} keepsNames />}
      </ListAnswer>
      <ListPages read={read} {...pages} />
      <ChangeStudentRoomModal student={dialog?.kind === 'rooms' ? dialog.student : undefined} onClose={close} />
      <ChangeStudentJoinDateModal
        isOpen={dialog?.kind === 'joining'}
        child={dialog?.kind === 'joining' ? dialog.student : undefined}
        onClose={close}
      />
      {dialog?.kind === 'state' && (
        <StudentRemovalModal
          isOpen
          studentStatus={dialog.status}
          student={{ ...dialog.student, id: dialog.student.ref_id }}
          onClose={close}
        />
      )}
    </>
  )
}
