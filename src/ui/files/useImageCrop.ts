import { useState } from 'react'
import { FilePickerUtils } from '@/core/services/FilePickerUtils'

type ImageCropOptions = { onCropComplete: (files: [File]) => void }

/** Leads a chosen picture through `CropModal`, which is open as long as one is waiting. */
export function useImageCrop({ onCropComplete }: ImageCropOptions) {
  const [toCropImgSrc, setToCropImgSrc] = useState<string>()
  return {
    toCropImgSrc,
    cropPickedImage: () =>
      FilePickerUtils.pickFiles(({ assets }) => setToCropImgSrc(assets[0]?.uri), { type: 'image/*', multiple: false }),
    cropDroppedImage: async ([file]: File[]) => setToCropImgSrc(await FilePickerUtils.fileToBase64(file)),
    /** Takes the cropped file, or nothing when the person has left it. */
    handleCloseCrop(file?: File) {
      setToCropImgSrc(undefined)
      if (file) onCropComplete([file])
    },
  }
}
