import { Image, type ImageProps } from 'expo-image'
import type { UIImageProps } from './UIImage.types'

export function UIImage({ source, alt, fit = 'contain', position = 'center', width, height, ...events }: UIImageProps) {
  if (!source) return null
  return (
    <Image
      source={source as ImageProps['source']}
      accessible={Boolean(alt)}
      accessibilityLabel={alt}
      contentFit={fit}
      contentPosition={position}
      style={{ width, height }}
      {...events}
    />
  )
}
