import type { LoungeListQuery } from '@/core/api/lounge'
import { type ViewerParams, withQuery } from '@/features/lounge/parts/viewerAddress'

type Shown = Pick<ViewerParams, 'mode' | 'rootFid'> & {
  /** In which the file was found. */
  list?: LoungeListQuery
  /** That of the file, as soon as it is there. */
  folderId?: string
}

/** Where the viewer leads when it was opened by a link, or the page was loaded anew: no lounge lies below it then. */
export function wayBack(home: string, { mode, rootFid, list, folderId }: Shown) {
  if (mode === 'shares' || mode === 'public') return home
  const isShared = list?.mode === 'private_share'
  // What somebody has shared by itself lies in a folder that stays closed to others.
  const isOpen = folderId && (!isShared || list.folder_id)
  return withQuery(isOpen ? `${home}/${encodeURIComponent(folderId)}` : home, isShared ? { rootFid } : {})
}
