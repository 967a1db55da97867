/*
 * Lists the school's camps for the office, filtered by group and page by page, and opens the
 * panels that belong to them. `useListQuery` holds the filter and the page, and its `params` go
 * into the query whose answer fills the cards. Two states decide on the panels: `details` for the
 * camp being looked at and `editor` for the one being written. Cards and details panel share the
 * same functions for editing and deleting, and a deletion goes through the confirmation first.
 */
import plus from 'lucide/dist/esm/icons/plus.mjs'
import { useCallback, useState } from 'react'
import { ScrollView, View } from 'react-native'
import { type Camp as CampRecord, useCampsQuery, useDeleteCampMutation } from '@/core/api/camps'
import { useAllGroupsQuery } from '@/core/api/groups'
import { readOnReturn } from '@/core/api/lists'
import { translate, written } from '@/core/texts/translate'
import { ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { PageSheet } from '@/shell/pages/StaffPage'
import { useListQuery } from '@/shell/pages/useListQuery'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { CardGrid } from '@/ui/layout/CardGrid'
import { toggleGroup } from '@/ui/lists/groupFilter'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { themed } from '@/ui/theme/theme'
import { AddCampSlide } from './AddCampSlide'
import { StaffCampCard } from './CampCard'
import { CampDetailsSlide } from './CampDetailsSlide'
import { RegisterMenu } from './RegisterMenu'

const useStyles = themed(theme => ({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: theme.space(4),
    padding: theme.space(4),
  },
  hint: { flexGrow: 1, flexShrink: 1, flexBasis: 200 },
  groups: { flexDirection: 'row', gap: theme.space(2), paddingHorizontal: theme.space(4) },
  list: { padding: theme.space(4), paddingBottom: 0 },
}))

/** The camps of the school, and all that the office does about them. */
export function Camp() {
  const styles = useStyles()
  // Takes a list of permissions. The buttons for adding a camp and for registering are left out of
  // the page without the matching one.
  const { currentUserHasPermission: may } = useUserAuthority()
  // An empty `group` list stands for all groups. The initial filter comes from a function, so each
  // call makes a new array that is not shared.
  const { params, filters, changeFilters, pages } = useListQuery<{ group: string[] }>({
    filters: () => ({ group: [] }),
  })
  // The order is fixed here, newest first, and is not among the filters that can be changed.
  const read = useCampsQuery({ ...params, sort_by: { created_at: 'desc' } }, readOnReturn)
  // The record as it was in the list when it was pressed; `undefined` means that the details are
  // closed.
  const [details, showDetails] = useState<CampRecord>()
  /** The camp that is being changed; a new one without any. */
  const [editor, setEditor] = useState<{ camp?: CampRecord }>()
  const [deleteCamp] = useDeleteCampMutation()
  const { ask, confirmation } = useConfirmation()

  // Kept the same between renders because `StaffCampCard` is memoised: a new function each time
  // would draw all the cards again whenever a panel opens.
  const edit = useCallback((camp: CampRecord) => setEditor({ camp }), [])
  // Shared by the card menu and the details panel. Its identity depends on `ask` and `deleteCamp`,
  // so the memoised cards are spared as long as these two stay the same.
  const askToDelete = useCallback(
    ({ ref_id, name }: CampRecord) => {
      // The details close before the question is asked, so they stay closed even if the answer is
      // no. Called from a card's menu with no details open, this changes nothing.
      showDetails(undefined)
      const description = translate('QUEST_DELETE_CAMP', { campName: name })
      // The request is handed over as a function and is not sent here; `useConfirmation` decides
      // when to call it.
      ask({ description, write: () => deleteCamp({ campId: ref_id }) })
    },
    [ask, deleteCamp],
  )
  // Runs after saving and on cancelling alike. An editor that was opened from the details takes
  // them along, so the office is back at the list.
  function closeEditor() {
    setEditor(undefined)
    showDetails(undefined)
  }

  // `editor` has three forms: `undefined` keeps the slide closed, `{}` opens it for a new camp,
  // and `{ camp }` opens it for that one. The test is therefore for `undefined` and not for a camp
  // inside.
  return (
    <>
      <PageSheet>
        <View style={styles.head}>
          <UIText text="HINT_CAMP" color="black60" style={styles.hint} />
          {may(['store.camp.create']) && (
            <LuButton LeftIconName={plus} testID="addCampBtn" onPress={() => setEditor({})}>
              BTN_ADD_CAMP
            </LuButton>
          )}
          {may(['store.camp.register_for_camp']) && <RegisterMenu />}
        </View>
        <GroupChips chosen={filters.group} onChange={group => changeFilters({ group })} />
        <ListAnswer read={read}>
          {({ camps }) => (
            <LuEmptyStateView isEmpty={camps.length === 0}>
              <CardGrid role="list" columns={{ base: 1, md: 2 }} style={styles.list}>
                {camps.map(camp => (
                  <StaffCampCard
                    key={camp.ref_id}
                    camp={camp}
                    onOpen={showDetails}
                    onEdit={edit}
                    onDelete={askToDelete}
                  />
                ))}
              </CardGrid>
            </LuEmptyStateView>
          )}
        </ListAnswer>
        <ListPages read={read} {...pages} />
      </PageSheet>
      {details && (
        <CampDetailsSlide
          camp={details}
          handleClose={() => showDetails(undefined)}
          handleEditCamp={() => edit(details)}
          handleDeleteCamp={() => askToDelete(details)}
        />
      )}
      <AddCampSlide isOpen={editor !== undefined} campId={editor?.camp?.ref_id} onClose={closeEditor} />
      {confirmation}
    </>
  )
}

/**
 * `chosen` holds the `ref_id` of each chosen group. The parent owns it, so a press reports the
 * complete new list.
 */
type GroupChipsProps = { chosen: string[]; onChange: (ids: string[]) => void }

/** Narrows the list to the camps for some of the school's groups. */
function GroupChips({ chosen, onChange }: GroupChipsProps) {
  const styles = useStyles()
  // While the groups are loading, the list is empty and just the chip for all is there. The retry
  // button needs both an error and no groups, so groups that were read before stay usable when a
  // later read fails.
  const { data: groups = [], isError, refetch } = useAllGroupsQuery()
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false}>
      <View role="group" aria-label={translate('LABEL_GROUP')} style={styles.groups}>
        <LuChipItem selected={chosen.length === 0} onSelectionChange={() => onChange([])}>
          LABEL_ALL
        </LuChipItem>
        {groups.map(({ ref_id, name }) => (
          <LuChipItem
            key={ref_id}
            selected={chosen.includes(ref_id)}
            onSelectionChange={() => onChange(toggleGroup(chosen, ref_id))}
          >
            {written(name)}
          </LuChipItem>
        ))}
        {isError && groups.length === 0 && <RetryButton onPress={refetch} />}
      </View>
    </ScrollView>
  )
}
