import type { LoungeAsset, LoungeEntity, LoungeFolder } from '@/core/api/lounge'
import { FolderCategory } from '@/core/enums/lounge'
import type { useLoungePermissions } from '@/features/lounge/parts/useLoungePermissions'

/** A folder or a file. */
export type LoungeItem = LoungeFolder | LoungeAsset
export const isFile = (item: LoungeItem): item is LoungeAsset => 'meta_data' in item

/** What can be done with an item where it is listed, in the order of the menu. */
export type ItemAction = 'rename' | 'addAsset' | 'share' | 'getLink' | 'details' | 'download' | 'delete'

export type ItemAsker = Pick<
  ReturnType<typeof useLoungePermissions>,
  'canCreateEntity' | 'canUpdateEntity' | 'canDeleteEntity'
> & {
  isSignedIn: boolean
  isStaff: boolean
  hasRight: (action: string) => boolean
  /** What is listed has been shared by others. */
  isShared: boolean
  /** Whether people can be chosen for what is listed, see `takesViewers`. */
  canShare: boolean
}

const { INFO, ROOMS, PHOTOS, DOCUMENTS } = FolderCategory
const shareable: string[] = [INFO, ROOMS, PHOTOS]

const hasViewers = ({ shared_with }: LoungeEntity) => Boolean(shared_with?.viewers?.length)

/** Whoever has been chosen for a folder sees all that lies in it; only in other folders are people chosen item by item. */
export const takesViewers = (folder: LoungeFolder | undefined) => folder?.shared_with != null && !hasViewers(folder)

export function itemActions(item: LoungeItem, asker: ItemAsker) {
  const { isSignedIn, isStaff, hasRight, isShared, canShare } = asker
  const isFolder = !isFile(item)
  const isPaper = item.category === DOCUMENTS
  const rules: Record<ItemAction, boolean> = {
    rename: asker.canUpdateEntity(item) && hasRight(isFolder ? 'lounge.folder.create' : 'lounge.asset.rename'),
    addAsset: isFolder && asker.canCreateEntity(item) && hasRight('lounge.asset.create'),
    share: isStaff && !isShared && canShare && shareable.includes(item.category),
    getLink: isSignedIn && !isPaper,
    details: isSignedIn && !isPaper && !hasViewers(item),
    download: !isFolder || !isPaper,
    delete: asker.canDeleteEntity(item) && hasRight(isFolder ? 'lounge.folder.create' : 'lounge.asset.create'),
  }
  return (Object.keys(rules) as ItemAction[]).filter(action => rules[action])
}
