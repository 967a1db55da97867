import { isDone, type WriteOutcome } from '@/core/api/isRefused'
import {
  type LoungeAsset,
  type LoungeFolder,
  useDeleteAssetMutation,
  useDeleteFolderMutation,
  useFolderDownloadMutation,
} from '@/core/api/lounge'
import { written } from '@/core/texts/translate'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { DeleteConfirmationModal } from '@/ui/overlays/DeleteConfirmationModal'
import { showResultToast } from '@/ui/overlays/toasts'

type LoungeActionModalsProps = {
  activeModal: 'delete' | 'download'
  asset?: LoungeAsset
  folder?: LoungeFolder
  onClose: () => void
}

/** Asks before a folder or file is deleted, or a folder is sent by mail. */
export function LoungeActionModals({ activeModal, asset, folder, onClose }: LoungeActionModalsProps) {
  const [deleteAsset] = useDeleteAssetMutation()
  const [deleteFolder] = useDeleteFolderMutation()
  const [requestFolder] = useFolderDownloadMutation()
  const email = useUserAuthority().currentUser?.email ?? ''
  const item = asset ?? folder

  async function send() {
    if (activeModal === 'download') {
      const { data } = await requestFolder({ folderId: folder!.ref_id, email })
      showResultToast(data ? 'success' : 'error', data?.message ?? 'ERROR_SEND_FOLDER_DOWNLOAD_LINK')
      return data && onClose()
    }
    const outcome = asset
      ? await deleteAsset({ assetId: asset.ref_id })
      : await deleteFolder({ folderId: folder!.ref_id })
    if (isDone(outcome as WriteOutcome)) onClose()
  }

  return (
    <DeleteConfirmationModal
      open
      title="item"
      description={activeModal === 'download' ? 'HINT_DOWNLOAD_FOLDER_EMAIL_LINK' : undefined}
      about={written(item?.name)}
      onClose={onClose}
      onConfirmedClose={send}
    />
  )
}
