import type { LoungeFolder } from '@/core/api/lounge'
import { FolderCategory } from '@/core/enums/lounge'

/** What can be added to a folder. */
export type Addition = 'createFolder' | 'addAsset'

type Adder = { isAdmin: boolean; hasRight: (action: string) => boolean }

/**
 * What somebody whom a folder names among its creators may add to it. Albums of the photos are for all staff, other
 * folders for the admins; the papers lie in the folders of their families, and never beside these.
 */
export function additionsTo({ category, parent_folder }: LoungeFolder, { isAdmin, hasRight }: Adder): Addition[] {
  const isTop = !parent_folder?._id
  if (category === FolderCategory.DOCUMENTS)
    return isAdmin && !isTop && hasRight('lounge.asset.create') ? ['addAsset'] : []
  const takesFolders = isAdmin || (category === FolderCategory.PHOTOS && isTop)
  return [
    ...(takesFolders && hasRight('lounge.folder.create') ? ['createFolder' as const] : []),
    ...(hasRight('lounge.asset.create') ? ['addAsset' as const] : []),
  ]
}
