import pen from 'lucide/dist/esm/icons/square-pen.mjs'
import { type Group, useGroupsQuery } from '@/core/api/groups'
import { readOnReturn } from '@/core/api/lists'
import { path } from '@/core/api/path'
import { ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import type { ListState } from '@/shell/pages/useListQuery'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuTable, type TableColumn } from '@/ui/lists/LuTable'
import { ActionMenu } from '@/ui/menus/ActionMenu'
import { AcronymLogo } from '@/ui/people/AcronymLogo'
import { Person } from '@/ui/people/Person'

/** An upright tablet has just room for all of them. */
const columns: TableColumn<Group>[] = [
  {
    title: 'LABEL_GROUP_NAME',
    width: 180,
    cell: ({ name }) => <Person name={name} photo={<AcronymLogo text={name} />} />,
  },
  { title: 'LABEL_CAPACITY', width: 100, cell: ({ capacity }) => capacity },
  { title: 'LABEL_ASSIGNED_STUDENTS', width: 130, cell: ({ student_count }) => student_count },
  // No answer of the school tells it yet.
  { title: 'LABEL_CHECKED_IN_STUDENTS', width: 170, cell: () => null },
  { title: 'LABEL_ACTION', width: 90, align: 'center', cell: group => <GroupActions group={group} /> },
]

/** The groups that fit the search, a page at a time. */
export function GroupListing({ list }: { list: ListState<object> }) {
  const { filter: _, ...params } = list.params
  const read = useGroupsQuery({ params }, readOnReturn)
  return (
    <>
      <ListAnswer read={read}>
        {({ rooms }) => <LuTable label="LABEL_GROUPS" columns={columns} data={rooms} />}
      </ListAnswer>
      <ListPages read={read} {...list.pages} />
    </>
  )
}

function GroupActions({ group: { ref_id, name } }: { group: Group }) {
  const router = useExtendedRouter()
  const mayEdit = useUserAuthority().currentUserHasPermission(['group.update'])
  return (
    <ActionMenu
      aria-label={`Actions for ${name}`}
      disabled={!mayEdit}
      actions={[{ name: 'LABEL_EDIT', icon: pen, onPress: () => router.push(path`/groups/${ref_id}`) }]}
    />
  )
}
