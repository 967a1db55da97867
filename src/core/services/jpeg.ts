import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'

/** Encodes a picture of the device anew, small enough to send and in the one format that every device shows. */
export async function toJpeg(uri: string): Promise<string> {
  const picture = await ImageManipulator.manipulate(uri).renderAsync()
  const { uri: jpeg } = await picture.saveAsync({ format: SaveFormat.JPEG, compress: 0.7 })
  return jpeg
}
