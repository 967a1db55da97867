export type PictureArea = { x: number; y: number; width: number; height: number }

/** More pixels than these are too many for the browsers of some phones. */
const sureToFit = 16_000_000

/** A part of a picture, in its own pixels, as JPEG. Only browsers have what it takes. */
export async function encodeJpeg(picture: HTMLImageElement, part: PictureArea, quality: number): Promise<Blob> {
  const fitting = Math.sqrt(sureToFit / (part.width * part.height))
  const jpeg = (await draw(picture, part, 1, quality)) ?? (await draw(picture, part, Math.min(fitting, 1), quality))
  if (!jpeg) throw new Error('The browser could not encode the picture')
  return jpeg
}

function draw(picture: HTMLImageElement, part: PictureArea, scale: number, quality: number) {
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(part.width * scale)
  canvas.height = Math.round(part.height * scale)
  const context = canvas.getContext('2d')
  if (!context) return
  // JPEG knows no see-through parts and would turn them black.
  context.fillStyle = 'white'
  context.fillRect(0, 0, canvas.width, canvas.height)
  context.drawImage(picture, part.x, part.y, part.width, part.height, 0, 0, canvas.width, canvas.height)
  return new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/jpeg', quality))
}
