import type { CSSProperties } from 'react'
import type { UIImageProps } from './UIImage.types'

export function UIImage({
  source,
  alt = '',
  fit = 'contain',
  position = 'center',
  width,
  height,
  ...events
}: UIImageProps) {
  if (!source) return null
  const style = { width, height, objectFit: fit, objectPosition: position, display: 'block', flexShrink: 0 }
  const address = typeof source === 'string' ? source : (source as { uri: string }).uri
  return <img src={address} alt={alt} draggable={false} style={style as CSSProperties} {...events} />
}
