import { useState } from 'react'
import { RefreshControl, View } from 'react-native'
import { baseApi } from '@/core/api/baseApi'
import { isDenied } from '@/core/api/isRefused'
import type { LoungeMode } from '@/core/api/lounge'
import { FolderCategory } from '@/core/enums/lounge'
import { useAppDispatch } from '@/core/store/createStore'
import { useLoungePermissions } from '@/features/lounge/parts/useLoungePermissions'
import { MissingAnswers, recordOf } from '@/shell/pages/MissingAnswers'
import { useKeptPlace } from '@/shell/router/useKeptPlace'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { EmptyState } from '@/ui/basics/EmptyState'
import { Loader } from '@/ui/basics/Loader'
import { PageScroll } from '@/ui/basics/PageScroll'
import { Unread } from '@/ui/notes/Unread'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { additionsTo } from './additions'
import { FolderContent } from './FolderContent'
import { itemActions, type LoungeItem, takesViewers } from './itemActions'
import { LoungeBanner } from './LoungeBanner'
import { LoungeFab } from './LoungeFab'
import { LoungeFilterSlide } from './LoungeFilterSlide'
import { LoungeHeader } from './LoungeHeader'
import { useContentChoice } from './useContentChoice'
import { useFolderContent } from './useFolderContent'
import { useItemActions } from './useItemActions'
import { useOpenFolder } from './useOpenFolder'

const useStyles = themed(theme => ({
  area: { flex: 1, backgroundColor: theme.color('white') },
  page: { flexGrow: 1 },
  lounge: { flexGrow: 1, gap: theme.space(4), padding: theme.space(4) },
  // The last card stays clear of the button that floats over it.
  underFab: { paddingBottom: theme.space(28) },
}))

/** The folder on show, with the ways to others. */
export function Lounge({ mode }: { mode: Exclude<LoungeMode, 'private_share'> }) {
  const styles = useStyles()
  const dispatch = useAppDispatch()
  const isLarge = useLgMediaQuery()
  const { isInternalUser } = useUserAuthority()
  const open = useOpenFolder(mode)
  const { root, folder, groups, reads } = open
  const choice = useContentChoice({ ...open, mode })
  const content = useFolderContent(mode, open, choice)
  const { additions, actionsOf } = useRights(mode, open)
  const { act, dialogs } = useItemActions(root)
  const [isFiltering, setFiltering] = useState(false)

  // The way down may be closed to those for whom the folder itself is open.
  const way = isDenied(reads.ancestors.error) ? [] : [reads.ancestors]
  const missing = [reads.roots, reads.groups, reads.folder, ...way].filter(
    read => read.error && !recordOf<unknown>(read),
  )
  // What lies in the folder shows all the same, unless the school says that there is none, or not for this person.
  const isShown = content.isSomewhere && !missing.some(({ error }) => isDenied(error))
  const hasFab = !isLarge && isInternalUser && folder !== undefined && additions.length > 0
  const readAgain = () => void dispatch(baseApi.util.invalidateTags(['LoungeAsset', 'LoungeFolder']))

  return (
    <View style={styles.area}>
      <PageScroll
        {...useKeptPlace()}
        contentContainerStyle={styles.page}
        refreshControl={<RefreshControl refreshing={false} onRefresh={readAgain} />}
      >
        <LoungeBanner mode={mode} />
        <View style={[styles.lounge, hasFab && styles.underFab]}>
          <LoungeHeader
            mode={mode}
            open={open}
            choice={choice}
            additions={additions}
            isLoaded={content.folders.currentData !== undefined}
            act={act}
            onShowFilters={() => setFiltering(true)}
          />
          {missing.length > 0 && isShown && (
            <Unread
              text="Not everything about this folder could be read."
              retry={() => Promise.all(missing.map(read => read.refetch()))}
            />
          )}
          {isShown ? (
            <FolderContent
              mode={mode}
              providerId={open.providerId}
              rootFid={root?.ref_id}
              content={content}
              actionsOf={actionsOf}
              act={act}
            />
          ) : missing.length > 0 ? (
            <MissingAnswers reads={missing} />
          ) : groups?.length === 0 ? (
            // Of a family whose children have no room yet.
            <EmptyState msg="LABEL_NO_FILES_FOUND" noFlex />
          ) : (
            <Loader />
          )}
        </View>
      </PageScroll>
      {hasFab && <LoungeFab additions={additions} onPressItem={addition => void act(addition, folder)} />}
      <LoungeFilterSlide
        isOpen={isFiltering}
        onClose={() => setFiltering(false)}
        created={choice.created}
        onApplyFilters={({ created }) => choice.choose({ created })}
      />
      {dialogs}
    </View>
  )
}

/** What the person who is here may add to the folder on show, and do with what lies in it. */
function useRights(mode: LoungeMode, { root, folder }: ReturnType<typeof useOpenFolder>) {
  const permissions = useLoungePermissions()
  const { currentUserHasPermission, isAuthenticated, isInternalUser, isAdminTypeUser } = useUserAuthority()
  const isShared = root?.category === FolderCategory.SHARED
  const hasRight = (action: string) => currentUserHasPermission([action])
  const isOpenToAdditions =
    mode === 'private' && !isShared && folder !== undefined && permissions.canCreateEntity(folder)
  return {
    additions: isOpenToAdditions ? additionsTo(folder, { isAdmin: isAdminTypeUser, hasRight }) : [],
    actionsOf: (item: LoungeItem) =>
      itemActions(item, {
        ...permissions,
        isSignedIn: isAuthenticated === true,
        isStaff: isInternalUser,
        hasRight,
        isShared,
        canShare: takesViewers(folder),
      }),
  }
}
