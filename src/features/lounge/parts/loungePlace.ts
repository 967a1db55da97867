import type { FolderAncestor, LoungeFolder } from '@/core/api/lounge'
import { FolderCategory } from '@/core/enums/lounge'

/** Where somebody is in the lounge, as the address tells it. Each id is what lists call `ref_id`. */
export type LoungePlace = {
  /** The folder on show. */
  folderId?: string
  /** The root folder in which it lies: the open tab. */
  rootFid?: string
  /** The folder of the room in which it lies, among the rooms. */
  groupFid?: string
}

const { PHOTOS, INFO, DOCUMENTS, ROOMS, SHARED, FAQ } = FolderCategory
const tabOrder: string[] = [PHOTOS, INFO, DOCUMENTS, ROOMS, SHARED, FAQ]
const rankOf = ({ category }: LoungeFolder) =>
  tabOrder.includes(category) ? tabOrder.indexOf(category) : tabOrder.length

/** The root folders in the order of their tabs; those that the app doesn't know come last. */
export const sortRootFolders = (roots: LoungeFolder[]) => [...roots].sort((a, b) => rankOf(a) - rankOf(b))

export const findFolder = (folders: LoungeFolder[] | undefined, id: string | undefined) =>
  folders?.find(({ ref_id }) => ref_id === id)

type Known = {
  /** Those that the person may see, in the order of the tabs. */
  roots?: LoungeFolder[]
  /** The folders of the rooms, as soon as the open tab is that of the rooms. */
  groups?: LoungeFolder[]
  /** Those of the folder on show. */
  ancestors?: FolderAncestor[]
}

/**
 * The whole place of which an address tells a part: the first tab opens by itself, a tab its folder, that of the rooms
 * the first room, and a folder its tab and its room. What isn't known yet is left open.
 */
export function completePlace({ folderId, rootFid, groupFid }: LoungePlace, { roots, groups, ancestors }: Known) {
  let root = findFolder(roots, rootFid)
  if (!root) root = folderId ? findFolder(roots, ancestors?.[0]?._id) : roots?.[0]
  const place: LoungePlace = { folderId, rootFid: root?.ref_id ?? rootFid, groupFid }
  if (!root) return place
  if (root.category !== ROOMS) return { ...place, folderId: folderId ?? root.ref_id }

  const isOnRooms = !folderId || folderId === root.ref_id
  // In a folder that was opened by its id alone.
  if (!isOnRooms && !groupFid) return { ...place, groupFid: ancestors?.[1]?._id }
  if (!isOnRooms || !groups) return place
  const room = (findFolder(groups, groupFid) ?? groups[0])?.ref_id
  return { ...place, folderId: room ?? folderId, groupFid: room }
}
