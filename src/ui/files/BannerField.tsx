import type { Attachment } from '@/core/api/attachments'
import { CropModal } from './CropModal'
import { Dropzone } from './Dropzone'
import { useImageCrop } from './useImageCrop'
import { useUploadFiles } from './useUploadFiles'

type BannerFieldProps = {
  value?: Partial<Attachment> | null
  /** Takes the record of the stored picture; an empty one once it has been removed. */
  onChange: (banner: Partial<Attachment>) => void
}

const shape = { minimum: 3.3, maximum: 3.4 }

/** The wide picture at the head of a record, cut to its shape and stored as soon as it is chosen. */
export function BannerField({ value, onChange }: BannerFieldProps) {
  const { uploadDroppedFiles } = useUploadFiles()
  const { toCropImgSrc, cropPickedImage, cropDroppedImage, handleCloseCrop } = useImageCrop({
    // A picture that the school refused leaves the one that was there.
    onCropComplete: files => uploadDroppedFiles(files, { onSuccess: ([record]) => record && onChange(record) }),
  })
  return (
    <>
      <Dropzone
        imageUrl={value?.url}
        onChangeFile={cropPickedImage}
        onFilesDropped={cropDroppedImage}
        onRemoveImage={() => onChange({})}
      />
      <CropModal isOpen={Boolean(toCropImgSrc)} imgSrc={toCropImgSrc} onClose={handleCloseCrop} aspectRatio={shape} />
    </>
  )
}
