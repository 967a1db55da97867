import archive from 'lucide/dist/esm/icons/archive.mjs'
import plus from 'lucide/dist/esm/icons/plus.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { type ComponentType, type ReactNode, useMemo, useState } from 'react'
import type { PagedList } from '@/core/api/lists'
import { translate } from '@/core/texts/translate'
import type { InvitationProps } from '@/features/administration/invitations/InvitationModal'
import { ListAnswer, ListPages, type ListRead } from '@/shell/pages/ListAnswer'
import { type ListState, useListQuery } from '@/shell/pages/useListQuery'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { ListBar } from '@/ui/lists/ListBar'
import { LuTable, type TableColumn } from '@/ui/lists/LuTable'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { type Farewell, PersonActions } from './PersonActions'
import {
  archivedStates,
  type ListedRole,
  type PeopleFilters,
  type PersonRow,
  peopleLists,
  presentStates,
  showsArchive,
} from './peopleLists'

/** For those who search somebody who has left. */
const elsewhere = ' Those who have left are under “Archived”.'

/** What a list of people is asked for. */
export const usePeopleQuery = (filters?: Partial<PeopleFilters>) =>
  useListQuery<PeopleFilters>({ filters: () => ({ state: presentStates, ...filters }), keptAs: 'people' })

type PeopleListingProps<Row extends PersonRow> = {
  roleName: ListedRole
  list: ListState<PeopleFilters>
  read: ListRead<PagedList<'users', Row>>
  /** What the list tells of each; the last column holds what can be done. */
  columns: TableColumn<Row>[]
  /** Invites somebody new. */
  InvitationForm: ComponentType<InvitationProps>
  /** Takes over where somebody who leaves has duties to hand on. */
  onFarewell?: (person: Row, farewell: Farewell) => void
  /** Narrows the list further. */
  children?: ReactNode
}

/** The people of one role, a page at a time: found, invited, archived and brought back. */
export function PeopleListing<Row extends PersonRow>({
  roleName,
  list,
  read,
  columns,
  InvitationForm,
  onFarewell,
  children,
}: PeopleListingProps<Row>) {
  const { searchText, addText, addTestID, none, noneArchived } = peopleLists[roleName]
  const { currentUserHasPermission } = useUserAuthority()
  const [isInviting, setInviting] = useState(false)
  const { ask, confirmation } = useConfirmation()
  const isArchive = showsArchive(list.filters)

  const allColumns = useMemo(
    (): TableColumn<Row>[] => [
      ...columns,
      {
        title: 'LABEL_ACTION',
        width: 80,
        align: 'center',
        cell: person => <PersonActions roleName={roleName} person={person} ask={ask} onFarewell={onFarewell} />,
      },
    ],
    [columns, roleName, ask, onFarewell],
  )

  return (
    <>
      <ListBar placeholder={searchText} {...list.searchField}>
        {children}
        {currentUserHasPermission([`user.add.${roleName}`]) && (
          <LuButton LeftIconName={plus} testID={addTestID} onPress={() => setInviting(true)}>
            {addText}
          </LuButton>
        )}
        <LuButton
          variant={isArchive ? 'outline' : 'ghost'}
          aria-pressed={isArchive}
          LeftIconName={archive}
          endIconName={isArchive ? x : undefined}
          width={160}
          testID="archivedBtn"
          onPress={() => list.changeFilters({ state: isArchive ? presentStates : archivedStates })}
        >
          BTN_ARCHIVED
        </LuButton>
      </ListBar>
      <ListAnswer read={read}>
        {({ users }) => (
          <LuTable
            label={none}
            columns={allColumns}
            data={users}
            empty={
              isArchive
                ? translate('HINT_ARCHIVED_STATE_MESSAGE', { user: noneArchived })
                : translate('HINT_EMPTYSTATE_MESSAGE', { user: none }) + (list.params.query && elsewhere)
            }
            keepsNames
          />
        )}
      </ListAnswer>
      <ListPages read={read} {...list.pages} />
      <InvitationForm isOpen={isInviting} onClose={() => setInviting(false)} />
      {confirmation}
    </>
  )
}
