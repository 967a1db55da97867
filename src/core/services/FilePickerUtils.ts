import { type DocumentPickerOptions, type DocumentPickerSuccessResult, getDocumentAsync } from 'expo-document-picker'
import { type ImagePickerOptions, type ImagePickerSuccessResult, launchImageLibraryAsync } from 'expo-image-picker'
import { CharUtils } from '../utils/CharUtils'
import { formPart } from './localFile'

/** What the pickers hand out, as far as an upload needs it. */
export type PickedItem = {
  uri: string
  /** On documents. */
  name?: string
  /** On photos and videos. */
  fileName?: string | null
  mimeType?: string
  type?: string | null
}

export const FilePickerUtils = {
  /** Calls `onPick` unless the user cancels, and ends with it; a picker that fails is the same as none. */
  async pickFiles(onPick: (pick: DocumentPickerSuccessResult) => unknown, options?: DocumentPickerOptions) {
    // A browser would otherwise read every file into memory before anybody asks for it.
    const pick = await getDocumentAsync({ base64: false, ...options }).catch(error => console.warn(error))
    if (pick && !pick.canceled) await onPick(pick)
  },

  /** Calls `onPick` unless the user cancels, and ends with it. */
  async pickPhotosAndVideos(onPick: (pick: ImagePickerSuccessResult) => unknown, options?: ImagePickerOptions) {
    const pick = await launchImageLibraryAsync({ mediaTypes: ['images', 'videos'], ...options })
    if (!pick.canceled) await onPick(pick)
  },

  /** The form of an upload, from a picked item or a file that was dropped on the page. */
  async assetToFormData(item: PickedItem | File, fieldName: string): Promise<FormData> {
    const form = new FormData()
    if ('uri' in item) {
      const type = ('mimeType' in item ? item.mimeType : item.type) ?? ''
      form.append(fieldName, await formPart(item.uri, CharUtils.normalize(nameOf(item)), type))
    } else form.append(fieldName, item)
    return form
  },

  /** The content as a data URL; "" without a file. */
  fileToBase64: (file?: Blob | null): Promise<string> =>
    new Promise((resolve, reject) => {
      if (!file) return resolve('')
      const reader = new FileReader()
      reader.onload = () => resolve(reader.result as string)
      reader.onerror = () => reject(reader.error)
      reader.readAsDataURL(file)
    }),
}

function nameOf({ uri, name, fileName }: PickedItem): string {
  if (name) return name
  // The addresses of a browser hold no names.
  if (/^(blob|data):/.test(uri)) return fileName ?? ''
  return uri.slice(uri.lastIndexOf('/') + 1)
}
