import pen from 'lucide/dist/esm/icons/square-pen.mjs'
import { useMemo, useState } from 'react'
import { View } from 'react-native'
import { type StudentSummary, useStudentsQuery } from '@/core/api/children'
import { type ListQuery, readOnReturn } from '@/core/api/lists'
import { path } from '@/core/api/path'
import { type TeacherRoom, useTeacherClassroomsQuery } from '@/core/api/users'
import { written } from '@/core/texts/translate'
import { ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { ParentLines } from '@/shell/pages/ParentLines'
import { PageSheet } from '@/shell/pages/StaffPage'
import { StudentLink } from '@/shell/pages/StudentLink'
import { type ListState, useListQuery } from '@/shell/pages/useListQuery'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { EmptyState } from '@/ui/basics/EmptyState'
import { ChipChoice } from '@/ui/choices/ChipChoice'
import { ChangeStudentRoomModal } from '@/ui/forms/ChangeStudentRoomModal'
import { LuTable, type TableColumn } from '@/ui/lists/LuTable'
import { ActionMenu } from '@/ui/menus/ActionMenu'
import { AcronymLogo } from '@/ui/people/AcronymLogo'
import { StudentGroups } from '@/ui/people/StudentGroups'

/** The children in the groups of a teacher. */
export function ProfileAssignedClassroom({ teacherId }: { teacherId: string }) {
  const read = useTeacherClassroomsQuery({ teacherId, params: { page: 1, per_page: 15 } }, readOnReturn)
  return (
    <View style={{ padding: 16 }}>
      <PageSheet>
        <ListAnswer read={read}>{({ rooms = [] }) => <Classrooms rooms={rooms} />}</ListAnswer>
      </PageSheet>
    </View>
  )
}

const all = 'all'

function Classrooms({ rooms }: { rooms: TeacherRoom[] }) {
  const { filters, changeFilters, params, pages } = useListQuery({
    filters: () => ({ room: all }),
    keptAs: 'classrooms',
    perPage: 15,
  })
  // The teacher may have left the chosen room meanwhile.
  const chosen = rooms.some(({ _id }) => _id === filters.room) ? filters.room : all
  return (
    <>
      <ChipChoice
        aria-label="Classroom"
        value={chosen}
        onChange={room => changeFilters({ room })}
        items={[
          { value: all, label: 'LABEL_ALL' },
          ...rooms.map(({ _id, name }) => ({
            value: _id,
            label: written(name),
            picture: <AcronymLogo text={name} size={20} />,
          })),
        ]}
        style={{ padding: 12 }}
      />
      {rooms.length > 0 ? (
        <Children
          params={{ ...params, filter: { group: chosen === all ? rooms.map(({ _id }) => _id) : [chosen], ...anybody } }}
          pages={pages}
        />
      ) : (
        <EmptyState noFlex />
      )}
    </>
  )
}

const anybody = { stage: null, state: null }

type ChildrenProps = Pick<ListState<object>, 'pages'> & { params: ListQuery }

function Children({ params, pages }: ChildrenProps) {
  const read = useStudentsQuery({ params }, readOnReturn)
  const [moving, move] = useState<StudentSummary>()
  const mayMove = useUserAuthority().currentUserHasPermission(['group.change'])
  const columns = useMemo(() => listColumns(mayMove ? move : undefined), [mayMove])
  return (
    <>
      <ListAnswer read={read}>
        {({ children = [] }) => (
          <LuTable label="LABEL_ASSIGNED_STUDENTS" columns={columns} data={children} keepsNames />
        )}
      </ListAnswer>
      <ListPages read={read} {...pages} />
      <ChangeStudentRoomModal student={moving} onClose={() => move(undefined)} />
    </>
  )
}

const listColumns = (onMove?: (student: StudentSummary) => void): TableColumn<StudentSummary>[] => [
  { title: 'LABEL_NAME', width: 250, cell: student => <StudentLink student={student} /> },
  {
    title: 'LABEL_GROUPS',
    width: 250,
    cell: student => <StudentGroups student={student} onChange={onMove && (() => onMove(student))} />,
  },
  { title: 'LABEL_PARENTS', width: 300, cell: ({ parents = [] }) => <ParentLines parents={parents} /> },
  { title: 'LABEL_ACTION', width: 90, align: 'center', cell: student => <Actions student={student} /> },
]

function Actions({ student: { name, ref_id } }: { student: StudentSummary }) {
  const router = useExtendedRouter()
  const mayEdit = useUserAuthority().currentUserHasPermission(['school.student.update'])
  const edit = () => router.push(`${path`/students/${ref_id}`}?mode=edit-profile`)
  return (
    <ActionMenu
      aria-label={`Actions for ${name}`}
      disabled={!mayEdit}
      actions={[{ name: 'LABEL_EDIT', icon: pen, onPress: edit }]}
    />
  )
}
