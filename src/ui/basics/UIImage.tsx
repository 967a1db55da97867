import { Image, type ImageProps } from 'expo-image'
import type { UIImageProps } from './UIImage.types'

export function UIImage({
  source,
  alt,
  fit = 'contain',
  position = 'center',
  width,
  height,
  isStill = false,
  ...events
}: UIImageProps) {
  if (!source) return null
  return (
    <Image
      source={source as ImageProps['source']}
      accessible={Boolean(alt)}
      accessibilityLabel={alt}
      contentFit={fit}
      contentPosition={position}
      autoplay={!isStill}
      style={{ width, height }}
      {...events}
    />
  )
}
