import plus from 'lucide/dist/esm/icons/plus.mjs'
import { PageSheet, StaffPage } from '@/shell/pages/StaffPage'
import { useListQuery } from '@/shell/pages/useListQuery'
import { AppLink } from '@/shell/router/AppLink'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { ListBar } from '@/ui/lists/ListBar'
import { themed } from '@/ui/theme/theme'
import { GroupListing } from './GroupListing'

const useStyles = themed(theme => ({
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.space(2),
    width: 190,
    minHeight: 48,
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('primary.700'),
  },
}))

/** The groups of the school, for the staff. */
export default function GroupsScreen() {
  const styles = useStyles()
  const list = useListQuery({ filters: () => ({}), keptAs: 'groups' })
  const { currentUserHasPermission } = useUserAuthority()
  return (
    <StaffPage title="LABEL_GROUPS" description="HINT_MANAGE_GROUPS">
      <ListBar placeholder="LABEL_SEARCH_GROUPS" {...list.searchField}>
        {currentUserHasPermission(['group.create']) && (
          <AppLink href="/groups/new" style={styles.add}>
            <LuIcon name={plus} color="white" />
            <UIText text="BTN_ADD_GROUP" weight="semiBold" color="white" />
          </AppLink>
        )}
      </ListBar>
      <PageSheet>
        <GroupListing list={list} />
      </PageSheet>
    </StaffPage>
  )
}
