import type { DocumentPickerAsset, DocumentPickerOptions } from 'expo-document-picker'
import type { ImagePickerAsset, ImagePickerOptions } from 'expo-image-picker'
import { use, useState } from 'react'
import { type Attachment, useUploadFileMutation } from '@/core/api/attachments'
import { FilePickerUtils, type PickedItem } from '@/core/services/FilePickerUtils'
import { toJpeg } from '@/core/services/jpeg'
import { VisitorTokens } from '@/core/services/visitorTokens'
import { CharUtils } from '@/core/utils/CharUtils'
import { tell } from '@/ui/basics/tell'
import { keepOnTheWay, useHold } from '@/ui/entries/sending'
import { showProgressToast, showResultToast, toasts } from '@/ui/overlays/toasts'

/** Takes the records of what the school has stored, in the order of the pick. Files that it refused are missing. */
export type UploadSuccess = (records: Attachment[]) => void
/** Told what ended an upload before its last file; without it the user is told. */
export type UploadFailure = (error: unknown) => void

type UploadOptions = DocumentPickerOptions & { recaptchaToken?: string }
type DropOptions = { formDataName?: string; onSuccess?: UploadSuccess; onError?: UploadFailure }

/**
 * Lets people choose files and sends them to the school one after the other. Each function ends with its upload, and
 * the form around the caller waits for it: sent meanwhile, it would go without the files.
 */
export function useUploadFiles() {
  const [uploadFile] = useUploadFileMutation()
  const askForToken = use(VisitorTokens)
  const [running, setRunning] = useState(0)
  useHold(running > 0)

  async function upload<T>(files: T[], toForm: (file: T) => Promise<FormData>) {
    const toast = showProgressToast('Uploading')
    setRunning(count => count + 1)
    try {
      const records: Attachment[] = []
      for (const file of files) {
        const form = await toForm(file)
        if (askForToken) {
          const token = await askForToken()
          if (!token) throw new Error('Nobody knows whether this is a person')
          form.append('recaptcha_token', token)
        }
        const { data } = await uploadFile(form)
        if (data?.upload) records.push(data.upload)
      }
      if (records.length > 0) tell('Uploaded')
      return records
    } finally {
      toasts.close(toast)
      setRunning(count => count - 1)
    }
  }

  return {
    async uploadFiles(
      onSuccess: UploadSuccess,
      { recaptchaToken, ...options }: UploadOptions = {},
      onError = tellFailure,
      fieldName = 'file',
    ) {
      async function toForm(file: DocumentPickerAsset) {
        const item = isSentAsJpeg(file.mimeType, options.type) ? await encoded(file) : file
        const form = await FilePickerUtils.assetToFormData(item, fieldName)
        if (recaptchaToken) form.append('recaptcha_token', recaptchaToken)
        return form
      }
      await FilePickerUtils.pickFiles(({ assets }) => keepOnTheWay(upload(assets, toForm).then(onSuccess, onError)), {
        copyToCacheDirectory: false,
        ...options,
      })
    },

    async uploadPhotosAndVideos(
      onSuccess: UploadSuccess,
      options?: ImagePickerOptions,
      onError = tellFailure,
      fieldName = 'file',
    ) {
      const takesVideos = [options?.mediaTypes ?? 'videos'].flat().includes('videos')
      const toForm = async (item: ImagePickerAsset) =>
        FilePickerUtils.assetToFormData(takesVideos && isVideo(item) ? item : await encoded(item), fieldName)
      await FilePickerUtils.pickPhotosAndVideos(
        ({ assets }) => keepOnTheWay(upload(assets, toForm).then(onSuccess, onError)),
        options,
      ).catch(onError)
    },

    async uploadDroppedFiles(
      files: File[],
      { formDataName = 'file', onSuccess, onError = tellFailure }: DropOptions = {},
    ) {
      const toForm = (file: File) => {
        const named = new File([file], CharUtils.normalize(file.name), { type: file.type })
        return FilePickerUtils.assetToFormData(named, formDataName)
      }
      await keepOnTheWay(upload(files, toForm).then(onSuccess, onError))
    },
  }
}

const tellFailure: UploadFailure = () => void showResultToast('error', 'ERROR_UPDATE')

const isPicture = (type?: string) => type?.startsWith('image/') ?? false
const isVideo = ({ mimeType, type }: ImagePickerAsset) => (mimeType ?? type)?.startsWith('video') ?? false

/**
 * Pictures go up as JPEG where pictures are asked for. Where nothing else is, every file has to be one: browsers let
 * people choose others all the same, and those should fail here rather than end as somebody's photo.
 */
function isSentAsJpeg(mimeType: string | undefined, asked: string | string[] = '*/*'): boolean {
  const types = [asked].flat()
  return types.every(isPicture) || (types.some(isPicture) && isPicture(mimeType))
}

const encoded = async <T extends PickedItem>(item: T) => ({
  ...item,
  uri: await toJpeg(item.uri),
  mimeType: 'image/jpeg',
})
