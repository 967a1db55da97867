import { Directory, File, Paths } from 'expo-file-system'
import { Asset, requestPermissionsAsync } from 'expo-media-library'
import type { Disposition } from '../api/attachments'

/** What belongs into the photo library; every other file is a document. */
const isPicture = (name: string) => /\.(jpe?g|png|gif|heic|webp|bmp)$/i.test(name)

/** Whether a file of that name may be kept. People decide themselves who adds something to their photos. */
export const mayKeep = async (name: string): Promise<boolean> =>
  !isPicture(name) || (await requestPermissionsAsync(true)).granted

/**
 * Fetches a file onto the device, and a picture into its photo library. Whatever isn't a whole file is a failure and
 * leaves nothing behind.
 */
export async function fetchFile(address: string, name: string, headers: Record<string, string>): Promise<File> {
  const folder = new Directory(Paths.cache, 'lmf')
  folder.create({ intermediates: true, idempotent: true })
  const file = new File(folder, name)
  try {
    await File.downloadFileAsync(address, file, { headers, idempotent: true })
    if (!file.size) throw new Error('The file is empty')
    if (isPicture(name)) await Asset.create(file.uri)
    return file
  } catch (error) {
    if (file.exists) file.delete()
    throw error
  }
}

/** Opens a document in the app that the person prefers. `onSaved` hears that the device keeps the file. */
export async function presentFile(file: File, _disposition: Disposition, onSaved: () => void): Promise<void> {
  onSaved()
  if (!isPicture(file.uri)) await file.preview()
}
