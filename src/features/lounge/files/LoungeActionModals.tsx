import { useEffect } from 'react'
import { isRefused } from '@/core/api/isRefused'
import {
  type LoungeAsset,
  type LoungeEntity,
  type LoungeFolder,
  useDeleteAssetMutation,
  useDeleteFolderMutation,
} from '@/core/api/lounge'
import { written } from '@/core/texts/translate'
import { DeleteConfirmationModal } from '@/ui/overlays/DeleteConfirmationModal'
import { DownloadFolderEmailLinkModal } from './DownloadFolderEmailLinkModal'

type LoungeActionModalsProps = {
  /** "delete", or "download" for a folder; any other name opens nothing. */
  activeModal?: string
  asset?: LoungeAsset
  folder?: LoungeFolder
  /** Asked by every way out, and when it has been done. */
  onClose: () => void
}

/** What the menus of the lounge ask before they do it: whether to delete something, and where to mail a folder. */
export function LoungeActionModals({ activeModal, asset, folder, onClose }: LoungeActionModalsProps) {
  if (activeModal === 'delete' && asset) return <DeleteAsset key={asset.ref_id} asset={asset} onClose={onClose} />
  if (activeModal === 'delete' && folder) return <DeleteFolder key={folder.ref_id} folder={folder} onClose={onClose} />
  if (activeModal === 'download' && folder) return <DownloadFolderEmailLinkModal folder={folder} onClose={onClose} />
  return null
}

function DeleteAsset({ asset, onClose }: { asset: LoungeAsset; onClose: () => void }) {
  const [deleteAsset, write] = useDeleteAssetMutation({ fixedCacheKey: asset.ref_id })
  const remove = () => deleteAsset({ assetId: asset.ref_id })
  return <DeleteItem item={asset} write={write} onConfirm={remove} onClose={onClose} />
}

function DeleteFolder({ folder, onClose }: { folder: LoungeFolder; onClose: () => void }) {
  const [deleteFolder, write] = useDeleteFolderMutation({ fixedCacheKey: folder.ref_id })
  const remove = () => deleteFolder({ folderId: folder.ref_id })
  return (
    <DeleteItem
      item={folder}
      consequence="Everything in it will be deleted, too."
      write={write}
      onConfirm={remove}
      onClose={onClose}
    />
  )
}

type DeleteItemProps = {
  item: LoungeEntity
  consequence?: string
  /** It goes on when the question is closed, and is found again when it is asked once more. */
  write: { isLoading: boolean; isSuccess: boolean; data?: unknown }
  onConfirm: () => unknown
  onClose: () => void
}

function DeleteItem({ item, consequence, write, onConfirm, onClose }: DeleteItemProps) {
  const isDone = write.isSuccess && !isRefused(write.data)
  // biome-ignore lint/correctness/useExhaustiveDependencies: closed once, when it is done
  useEffect(() => {
    if (isDone) onClose()
  }, [isDone])
  return (
    <DeleteConfirmationModal
      open
      title="item"
      about={written(item.name)}
      consequence={consequence}
      isLoading={write.isLoading}
      onClose={onClose}
      onConfirmedClose={onConfirm}
    />
  )
}
