import type { PictureArea } from '@/core/services/canvas'
import type { AspectRatio } from './ImageCropper.types'

export type Size = { width: number; height: number }

const clamp = (value: number, from: number, to: number) => Math.min(Math.max(value, from), Math.max(from, to))

/** The largest frame of an allowed ratio, in the middle of the picture. A picture of such a ratio is kept whole. */
export function largestFrame(picture: Size, { minimum, maximum }: AspectRatio): PictureArea {
  const ratio = clamp(picture.width / picture.height, minimum, maximum)
  const width = Math.min(picture.width, picture.height * ratio)
  const height = width / ratio
  return { x: (picture.width - width) / 2, y: (picture.height - height) / 2, width, height }
}

export const moveFrame = (frame: PictureArea, x: number, y: number, picture: Size): PictureArea => ({
  ...frame,
  x: clamp(x, 0, picture.width - frame.width),
  y: clamp(y, 0, picture.height - frame.height),
})

/**
 * The frame at another width and the same ratio. The point at `hold` stays where it is, from the frame's upper left
 * (0, 0) to its lower right (1, 1), unless the edge of the picture pushes it away.
 */
export function resizeFrame(frame: PictureArea, asked: number, picture: Size, hold = { x: 0.5, y: 0.5 }): PictureArea {
  const ratio = frame.width / frame.height
  const largest = Math.min(picture.width, picture.height * ratio)
  const width = clamp(asked, largest / 8, largest)
  const height = width / ratio
  const x = frame.x + (frame.width - width) * hold.x
  const y = frame.y + (frame.height - height) * hold.y
  return moveFrame({ ...frame, width, height }, x, y, picture)
}
