import { type CSSProperties, useLayoutEffect, useRef } from 'react'
import type { UIImageProps } from './UIImage.types'

export function UIImage({
  source,
  alt = '',
  fit = 'contain',
  position = 'center',
  width,
  height,
  isStill = false,
  ...events
}: UIImageProps) {
  if (!source) return null
  const style = { width, height, objectFit: fit, objectPosition: position, display: 'block', flexShrink: 0 }
  const address = typeof source === 'string' ? source : (source as { uri: string }).uri
  const Picture = isStill ? StillPicture : 'img'
  return <Picture src={address} alt={alt} draggable={false} style={style as CSSProperties} {...events} />
}

type StillPictureProps = { src: string; alt: string; style: CSSProperties; onLoad?: () => void; onError?: () => void }

/** Browsers can't stop a moving picture, but draw its beginning. */
function StillPicture({ src, alt, style, onLoad, onError }: StillPictureProps) {
  const canvas = useRef<HTMLCanvasElement>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: read once for each picture
  useLayoutEffect(() => {
    const picture = new Image()
    picture.onload = () => {
      if (!canvas.current) return
      canvas.current.width = picture.naturalWidth
      canvas.current.height = picture.naturalHeight
      canvas.current.getContext('2d')?.drawImage(picture, 0, 0)
      onLoad?.()
    }
    picture.onerror = () => onError?.()
    picture.src = src
  }, [src])
  return <canvas ref={canvas} {...(alt ? { role: 'img', 'aria-label': alt } : { 'aria-hidden': true })} style={style} />
}
