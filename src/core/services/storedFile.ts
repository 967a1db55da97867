import { Directory, File, Paths } from 'expo-file-system'
import { Album, Asset, requestPermissionsAsync } from 'expo-media-library'
import type { Disposition } from '../api/attachments'

/** Endings of pictures that belong into the photo library; every other file is a document. */
const pictures = ['jpg', 'png', 'gif', 'heic', 'webp', 'bmp']
const albumName = 'Download'

/** Fetches a file onto the device. Whatever isn't a whole file is a failure and leaves nothing behind. */
export async function fetchFile(address: string, name: string, headers: Record<string, string>): Promise<File> {
  const folder = new Directory(Paths.cache, 'lmf')
  folder.create({ intermediates: true, idempotent: true })
  const file = new File(folder, name)
  try {
    await File.downloadFileAsync(address, file, { headers, idempotent: true })
    if (!file.size) throw new Error('The file is empty')
    return file
  } catch (error) {
    if (file.exists) file.delete()
    throw error
  }
}

/** Puts a picture into the photo library, if it may, and opens anything else in the app that the person prefers. */
export async function presentFile(file: File, _disposition: Disposition): Promise<void> {
  if (!pictures.some(ending => file.uri.endsWith(ending))) return file.preview()
  const { granted } = await requestPermissionsAsync(false, ['photo'])
  if (!granted) return
  const album = await Album.get(albumName)
  if (album) await Asset.create(file.uri, album)
  else await Album.create(albumName, [file.uri])
}
