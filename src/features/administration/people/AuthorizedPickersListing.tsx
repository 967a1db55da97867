import { readOnReturn } from '@/core/api/lists'
import { type User, useGetAuthorizedPickupsListingQuery } from '@/core/api/users'
import { AddAuthorizedPickersModal } from '@/features/administration/invitations/AddAuthorizedPickersModal'
import type { TableColumn } from '@/ui/lists/LuTable'
import { PeopleListing, usePeopleQuery } from './PeopleListing'
import { childrenColumn, nameAndEmailColumn, phoneColumn } from './personColumns'

const columns: TableColumn<User>[] = [
  nameAndEmailColumn('authorized_pickup', 'LABEL_AUTHORIZED_PICKUPS', 310),
  phoneColumn,
  childrenColumn(290),
]

/** Whoever may collect children for their parents. */
export function AuthorizedPickersListing() {
  const list = usePeopleQuery()
  const read = useGetAuthorizedPickupsListingQuery(list.params, readOnReturn)
  return (
    <PeopleListing
      roleName="authorized_pickup"
      list={list}
      read={read}
      columns={columns}
      InvitationForm={AddAuthorizedPickersModal}
    />
  )
}
