import type { ViewStyle } from 'react-native'

/** Width divided by height. */
export type AspectRatio = { minimum: number; maximum: number }

export type ImageCropperProps = {
  src: string
  aspectRatio: AspectRatio
  /** Told at every change how to get the part that is framed now, as JPEG. */
  onChange: (encode: () => Promise<Blob>) => void
  style?: ViewStyle
}
