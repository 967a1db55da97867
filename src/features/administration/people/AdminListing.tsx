import { readOnReturn } from '@/core/api/lists'
import { type User, useGetAdminListingQuery } from '@/core/api/users'
import { AddAdminModal } from '@/features/administration/invitations/AddAdminModal'
import { EmailText } from '@/ui/basics/EmailText'
import type { TableColumn } from '@/ui/lists/LuTable'
import { PeopleListing, usePeopleQuery } from './PeopleListing'
import { nameColumn, phoneColumn, statusColumn } from './personColumns'

const columns: TableColumn<User>[] = [
  nameColumn('admin', 250),
  phoneColumn,
  { title: 'LABEL_EMAIL', width: 235, cell: ({ email }) => <EmailText email={email} /> },
  statusColumn,
]

/** The school's administrators. */
export function AdminListing() {
  const list = usePeopleQuery()
  const read = useGetAdminListingQuery(list.params, readOnReturn)
  return <PeopleListing roleName="admin" list={list} read={read} columns={columns} InvitationForm={AddAdminModal} />
}
