import { latestOf } from '@/core/api/latestOf'
import { type LoungeAsset, type LoungeFolder, useAssetQuery, useFolderQuery } from '@/core/api/lounge'
import { useOpeningAnswer } from '@/ui/forms/useOpeningAnswer'

export const viewersOf = ({ shared_with }: LoungeAsset | LoungeFolder) => shared_with?.viewers ?? []

/**
 * A file or folder as it stands when the caller opens: in the hours since its list was read, others may have let people
 * in or taken them off. Without either there is nothing to read.
 */
export function useFreshItem({ asset, folder }: { asset?: LoungeAsset; folder?: LoungeFolder }) {
  const fresh = { refetchOnMountOrArgChange: true }
  const assetRead = useAssetQuery({ assetId: asset?.ref_id ?? '' }, { ...fresh, skip: !asset })
  const folderRead = useFolderQuery({ folderId: folder?.ref_id ?? '' }, { ...fresh, skip: !folder })
  const openedAsset = useOpeningAnswer(assetRead)?.asset
  const openedFolder = useOpeningAnswer(folderRead)
  const item = asset ? openedAsset : openedFolder
  return {
    item,
    /** For `MissingAnswers`, as long as there is no item. */
    read: { ...(asset ? assetRead : folderRead), currentData: item },
    /** Who may see it by now. */
    readViewers: () =>
      asset
        ? latestOf(assetRead.refetch(), answer => viewersOf(answer.asset))
        : latestOf(folderRead.refetch(), viewersOf),
  }
}
