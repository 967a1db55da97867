import type { ImageCropperProps } from './ImageCropper.types'

/** Pictures are cropped in a browser only. */
export const ImageCropper = (_: ImageCropperProps) => null
