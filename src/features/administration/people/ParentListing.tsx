import { readOnReturn } from '@/core/api/lists'
import { type User, useGetParentListingQuery } from '@/core/api/users'
import { AddParentModal } from '@/features/administration/invitations/AddParentModal'
import type { TableColumn } from '@/ui/lists/LuTable'
import { PeopleListing, usePeopleQuery } from './PeopleListing'
import { childrenColumn, nameAndEmailColumn, phoneColumn } from './personColumns'

const columns: TableColumn<User>[] = [
  nameAndEmailColumn('parent', 'LABEL_PARENTS', 260),
  phoneColumn,
  { title: 'LABEL_WORK_PLACE', width: 150, cell: ({ profile }) => profile.workplace || 'N/A' },
  childrenColumn(210),
]

/** The parents, with their children. */
export function ParentListing() {
  const list = usePeopleQuery()
  const read = useGetParentListingQuery(list.params, readOnReturn)
  return <PeopleListing roleName="parent" list={list} read={read} columns={columns} InvitationForm={AddParentModal} />
}
