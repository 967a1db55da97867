import arrowLeft from 'lucide/dist/esm/icons/arrow-left.mjs'
import funnel from 'lucide/dist/esm/icons/funnel.mjs'
import house from 'lucide/dist/esm/icons/house.mjs'
import upload from 'lucide/dist/esm/icons/upload.mjs'
import { View } from 'react-native'
import type { LoungeMode } from '@/core/api/lounge'
import { FolderCategory } from '@/core/enums/lounge'
import { SeenBy } from '@/features/lounge/parts/SeenBy'
import { useLoungeAddresses } from '@/features/lounge/parts/useLoungeAddresses'
import { AppLink } from '@/shell/router/AppLink'
import { LuButton } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuIconButton } from '@/ui/basics/LuIconButton'
import { UIText } from '@/ui/basics/UIText'
import { ChipChoice } from '@/ui/choices/ChipChoice'
import { ListBar } from '@/ui/lists/ListBar'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import type { Addition } from './additions'
import { Breadcrumb } from './Breadcrumb'
import { CreateFolderButton } from './CreateFolderButton'
import { GroupChips } from './GroupChips'
import { takesViewers } from './itemActions'
import { LoungeTabBar } from './LoungeTabBar'
import { Narrowing } from './Narrowing'
import type { useContentChoice } from './useContentChoice'
import type { ActOnItem } from './useItemActions'
import type { useOpenFolder } from './useOpenFolder'

const types = [
  { value: 'all', label: 'All' },
  { value: 'media', label: 'BTN_MEDIA' },
  { value: 'doc', label: 'BTN_FILES' },
] as const

const publicTab = 'Public'

const useStyles = themed(theme => ({
  header: { gap: theme.space(3) },
  back: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: theme.space(2), minHeight: 44 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(4),
    minHeight: 48,
  },
  // The bar has a margin for grounds other than white.
  search: { marginHorizontal: -theme.space(2) },
  buttons: { flexDirection: 'row', gap: theme.space(3), marginLeft: 'auto' },
}))

type LoungeHeaderProps = {
  mode: Exclude<LoungeMode, 'private_share'>
  open: ReturnType<typeof useOpenFolder>
  choice: ReturnType<typeof useContentChoice>
  /** What the person may add to the folder on show. */
  additions: Addition[]
  /** Whether it is known what lies in that folder. */
  isLoaded: boolean
  act: ActOnItem
  onShowFilters: () => void
}

/** The ways to other folders, what can be added to this one, and what narrows it. */
export function LoungeHeader({ mode, open, choice, additions, isLoaded, act, onShowFilters }: LoungeHeaderProps) {
  const styles = useStyles()
  const isLarge = useLgMediaQuery()
  const { home } = useLoungeAddresses()
  const { folder, folderId, groupFid, groups, root, ancestors } = open
  const crumbs = useCrumbs({ mode, open })
  // Nothing moves down when the school has named the folders on the way.
  const isDeep = ancestors ? crumbs.length > 1 : root && ![root.ref_id, groupFid].includes(folderId)
  const trail = isDeep && (
    <View style={styles.line}>
      <Breadcrumb iconName={house} crumbs={crumbs} />
    </View>
  )
  const hasRooms = root?.category === FolderCategory.ROOMS
  const hasButtons = isLarge && folder && additions.length > 0
  // Whoever adds something knows for whom.
  const seenBy = folder && additions.length > 0 && (
    <SeenBy place={folder} chosen={folder.shared_with?.viewers?.length ?? 0} />
  )

  return (
    <View style={styles.header}>
      {mode === 'shares' && (
        <AppLink href={home} style={styles.back}>
          <LuIcon name={arrowLeft} size={18} color="primary.500" />
          <UIText text="Back to Lounge" weight="semiBold" color="primary.700" />
        </AppLink>
      )}
      <Tabs mode={mode} open={open} />
      {hasRooms && trail}
      {(hasRooms || trail || seenBy) && (
        <View style={styles.line}>
          {hasRooms
            ? groups && <GroupChips groups={groups} groupFid={groupFid} folderId={folderId} />
            : trail || seenBy}
          {hasButtons && isLoaded && (
            <View style={styles.buttons}>
              {additions.includes('createFolder') && (
                <CreateFolderButton parentFolder={folder} canShareCurrentFolder={takesViewers(folder)} />
              )}
              {additions.includes('addAsset') && (
                <LuButton testID="uploadMediaBtn" LeftIconName={upload} onPress={() => act('addAsset', folder)}>
                  {folder.category === FolderCategory.DOCUMENTS ? 'BTN_UPLOAD_DOCUMENTS' : 'BTN_UPLOAD_MEDIA_FILES'}
                </LuButton>
              )}
            </View>
          )}
        </View>
      )}
      {(hasRooms || trail) && seenBy}
      <View style={styles.search}>
        <ListBar
          placeholder="LABEL_SEARCH_FILE"
          query={choice.query}
          onQueryChange={query => query !== choice.query && choice.choose({ query })}
        >
          {(choice.hasPeriod || choice.hasType) && (
            <>
              {choice.hasPeriod && (
                <LuIconButton
                  aria-label="LABEL_FILTER_MEDIA_FILES_OR_DOCS"
                  testID="teacherFilterBtn"
                  icon={funnel}
                  isOn={choice.created !== null}
                  onPress={onShowFilters}
                />
              )}
              {choice.hasType && (
                <ChipChoice
                  aria-label="Kind of files"
                  items={types}
                  value={choice.type}
                  onChange={type => choice.choose({ type })}
                />
              )}
            </>
          )}
        </ListBar>
      </View>
      <Narrowing {...choice} />
    </View>
  )
}

/**
 * The way down to the folder on show, from the top of its tab. Among the rooms it begins with the room, as the chips
 * lead to the others.
 */
function useCrumbs({ mode, open }: Pick<LoungeHeaderProps, 'mode' | 'open'>) {
  const { folderAddress, topAddress } = useLoungeAddresses()
  const { ancestors = [], root, groupFid } = open
  const crumbs = ancestors.map(({ _id, name }) => ({
    name,
    link: [root?.ref_id, groupFid].includes(_id) ? topAddress(_id, groupFid) : folderAddress(_id),
  }))
  if (root?.category === FolderCategory.ROOMS) return crumbs.slice(1)
  // What others have shared, or is open to everybody, may lie in a folder that isn't.
  const isBelowTab = ancestors.length > 0 && ancestors[0]!._id !== root?.ref_id
  if (isBelowTab && mode === 'public') return [{ name: publicTab, link: topAddress('') }, ...crumbs]
  return isBelowTab && root ? [{ name: root.name, link: topAddress(root.ref_id) }, ...crumbs] : crumbs
}

function Tabs({ mode, open }: Pick<LoungeHeaderProps, 'mode' | 'open'>) {
  const { topAddress, tabAddress, folderAddress } = useLoungeAddresses()
  const { folder, folderId, groupFid, root, roots = [] } = open
  if (mode === 'public')
    return (
      <LoungeTabBar
        folders={[{ id: mode, name: publicTab, href: topAddress('') }]}
        activeFolderId={mode}
        isAtTop={folderId === undefined}
      />
    )
  if (mode === 'shares')
    return (
      <LoungeTabBar
        folders={[{ id: mode, name: folder?.name ?? 'Shared Folder', href: folderAddress(folderId ?? '') }]}
        activeFolderId={mode}
        isAtTop
      />
    )
  return (
    <LoungeTabBar
      folders={roots.map(tab => ({ id: tab.ref_id, name: tab.name, category: tab.category, href: tabAddress(tab) }))}
      activeFolderId={root?.ref_id}
      isAtTop={folderId === root?.ref_id || folderId === groupFid}
    />
  )
}
