import { encodeJpeg } from './canvas'

/** Encodes a picture of the device anew, small enough to send and in the one format that every device shows. */
export async function toJpeg(uri: string): Promise<string> {
  const picture = new Image()
  picture.src = uri
  await picture.decode()
  const { naturalWidth: width, naturalHeight: height } = picture
  return URL.createObjectURL(await encodeJpeg(picture, { x: 0, y: 0, width, height }, 0.7))
}
