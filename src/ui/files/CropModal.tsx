import { useRef, useState } from 'react'
import { Platform, useWindowDimensions } from 'react-native'
import { lazyPart } from '@/ui/basics/lazyPart'
import { UIText } from '@/ui/basics/UIText'
import { LuModal } from '@/ui/overlays/LuModal'
import type { AspectRatio } from './ImageCropper.types'

const ImageCropper = lazyPart(() => import('./ImageCropper').then(module => module.ImageCropper))
const canCrop = Platform.OS === 'web'

type CropModalProps = {
  isOpen: boolean
  /** Takes the cropped picture, or nothing when the person has left it. */
  onClose: (file?: File) => void
  /** An address of the device or a data URL. */
  imgSrc?: string
  aspectRatio: AspectRatio
}

/** Cuts a picture to the shape that its place needs. */
export function CropModal({ isOpen, onClose, imgSrc = '', aspectRatio }: CropModalProps) {
  const { height } = useWindowDimensions()
  const encode = useRef<() => Promise<Blob>>(undefined)
  const [isFramed, setFramed] = useState(false)

  function close(file?: File) {
    setFramed(false)
    onClose(file)
  }

  return (
    <LuModal
      isOpen={isOpen}
      onClose={() => close()}
      headingText="Crop"
      showCloseButton
      primaryBtnText={canCrop ? 'Crop' : undefined}
      submitDisabled={!isFramed}
      onSubmit={async () => {
        const picture = await encode.current!()
        close(new File([picture], `cropped-${Date.now()}.jpg`, { type: 'image/jpeg' }))
      }}
    >
      {canCrop ? (
        <ImageCropper
          src={imgSrc}
          aspectRatio={aspectRatio}
          onChange={crop => {
            encode.current = crop
            setFramed(true)
          }}
          style={{ width: '100%', height: Math.min(520, height * 0.6) }}
        />
      ) : (
        <UIText>Pictures can be cropped in a browser only. Open the school’s website to set this one.</UIText>
      )}
    </LuModal>
  )
}
