import ellipsis from 'lucide/dist/esm/icons/ellipsis.mjs'
import images from 'lucide/dist/esm/icons/images.mjs'
import { useState } from 'react'
import { LuActionSheet } from '@/ui/overlays/LuActionSheet'
import { hideLayer } from '@/ui/overlays/turns'
import { type UploadFailure, type UploadSuccess, useUploadFiles } from './useUploadFiles'

type MediaUploadOptions = {
  /** Also called when the school refused every file, with an empty list. */
  onSuccess: UploadSuccess
  onError?: UploadFailure
  multiple?: boolean
  /** For what is shown as a photo: any other file fails before it leaves the device. */
  photosOnly?: boolean
}

/**
 * Asks whether to take photos and videos or other files, and sends them to the school. To be called as a hook:
 * `MediaUpload` is the sheet, to be placed in the screen, and `handleMediaUploadOption` opens it.
 */
export function MediaUploadNativeApp({ onSuccess, onError, multiple = false, photosOnly = false }: MediaUploadOptions) {
  const { uploadFiles, uploadPhotosAndVideos } = useUploadFiles()
  const [isOpen, setOpen] = useState(false)

  async function choose(pick: () => Promise<void>) {
    // An iPhone opens no picker while the sheet is still on its way out.
    await hideLayer()
    setOpen(false)
    await pick()
  }
  const pickMedia = () =>
    uploadPhotosAndVideos(
      onSuccess,
      {
        ...(multiple ? { allowsMultipleSelection: true } : { allowsEditing: true }),
        ...(photosOnly && { mediaTypes: ['images'] }),
      },
      onError,
    )
  const pickFiles = () => uploadFiles(onSuccess, { multiple, ...(photosOnly && { type: 'image/*' }) }, onError)

  return {
    handleMediaUploadOption: () => setOpen(true),
    MediaUpload: (
      <LuActionSheet isOpen={isOpen} onClose={() => setOpen(false)} hideDragIndicator label="Add a file">
        <LuActionSheet.Content>
          <LuActionSheet.Item icon={images} onPress={() => choose(pickMedia)}>
            LABEL_PHOTOS_VIDEOS
          </LuActionSheet.Item>
          <LuActionSheet.Item icon={ellipsis} onPress={() => choose(pickFiles)}>
            LABEL_BROWSE
          </LuActionSheet.Item>
        </LuActionSheet.Content>
      </LuActionSheet>
    ),
  }
}
