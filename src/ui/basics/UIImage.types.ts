import type { DimensionValue, ImageSourcePropType } from 'react-native'

export type UIImageProps = {
  /** An address, or a picture that ships with the app. Nothing is drawn without either. */
  source?: string | ImageSourcePropType
  /** What the picture shows; without it the picture is decoration and is not read out. */
  alt?: string
  fit?: 'contain' | 'cover'
  position?: 'top' | 'bottom' | 'left' | 'center'
  width: DimensionValue
  height: DimensionValue
  /** Shows the beginning of a moving picture, for those who don't want movement. */
  isStill?: boolean
  onLoad?: () => void
  onError?: () => void
}
