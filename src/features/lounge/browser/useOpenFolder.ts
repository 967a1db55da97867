import { useIsFocused, useLocalSearchParams, useRouter } from 'expo-router'
import { useEffect } from 'react'
import { readOnReturn } from '@/core/api/lists'
import { type LoungeMode, useAllFoldersQuery, useFolderAncestorsQuery, useFolderQuery } from '@/core/api/lounge'
import { FolderCategory } from '@/core/enums/lounge'
import { completePlace, findFolder, sortRootFolders } from '@/features/lounge/parts/loungePlace'
import { useLoungePermissions } from '@/features/lounge/parts/useLoungePermissions'
import { recordOf } from '@/shell/pages/MissingAnswers'

/** What lies around a folder seldom changes: whoever goes from one to the next doesn't wait for it again. */
const around = { refetchOnFocus: true }

type Params = { folderId?: string; rootFid?: string; groupFid?: string; providerId?: string }

/**
 * The folder that the address names, and what lies around it. An address that tells only a part, such as that of the
 * lounge itself, is completed as soon as the school has said what there is.
 */
export function useOpenFolder(mode: Exclude<LoungeMode, 'private_share'>) {
  const router = useRouter()
  const isInFront = useIsFocused()
  const { canViewEntity } = useLoungePermissions()
  const { folderId, rootFid, groupFid, providerId } = useLocalSearchParams<Params>()
  const address = { folderId, rootFid, groupFid }
  const opened = { mode, ...(mode === 'shares' && { provider_id: providerId }) }

  const rootsRead = useAllFoldersQuery({ mode: 'private', folder_id: '' }, { ...around, skip: mode !== 'private' })
  const roots = rootsRead.currentData && sortRootFolders(rootsRead.currentData.filter(canViewEntity))

  const knownId = completePlace(address, { roots }).folderId ?? ''
  const ancestorsRead = useFolderAncestorsQuery({ folderId: knownId, ...opened }, { ...around, skip: !knownId })
  const ancestors = ancestorsRead.currentData

  const root = findFolder(roots, completePlace(address, { roots, ancestors }).rootFid)
  const hasRooms = root?.category === FolderCategory.ROOMS
  const groupsRead = useAllFoldersQuery({ mode, folder_id: root?.ref_id ?? '' }, { ...around, skip: !hasRooms })
  const groups = hasRooms ? groupsRead.currentData : undefined

  const place = completePlace(address, { roots, ancestors, groups })
  const folderRead = useFolderQuery(
    { folderId: place.folderId ?? '', ...opened },
    { ...readOnReturn, skip: !place.folderId },
  )

  const isComplete = (['folderId', 'rootFid', 'groupFid'] as const).every(name => place[name] === address[name])
  // In place of what was there: one step back leaves the lounge. Pages that aren't in front wait until they are.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the place is made anew each time, what it tells stays
  useEffect(() => {
    if (isInFront && !isComplete) router.setParams(place)
  }, [isInFront, isComplete, place.folderId, place.rootFid, place.groupFid])

  return {
    ...place,
    providerId,
    /** In the order of the tabs; only in one's own lounge. */
    roots,
    /** The open tab. */
    root,
    /** The rooms that one may choose from, on their tab. */
    groups,
    /** The way down to the folder, which is the last itself. */
    ancestors,
    /**
     * Nothing while another folder is on its way, or when it couldn't be read: nothing is added to one of which it isn't
     * known what it is.
     */
    folder: folderRead.error
      ? recordOf(folderRead)
      : (folderRead.currentData ?? findFolder([...(roots ?? []), ...(groups ?? [])], place.folderId)),
    reads: { roots: rootsRead, ancestors: ancestorsRead, groups: groupsRead, folder: folderRead },
  }
}
