import type { DocumentPickerAsset } from 'expo-document-picker'
import { useLazyFileUploadUrlQuery, useUploadFileToUrlMutation } from '@/core/api/attachments'
import type { RequestFailure } from '@/core/api/isRefused'
import { type LoungeFolder, useCreateAssetMutation } from '@/core/api/lounge'
import { FolderCategory } from '@/core/enums/lounge'
import { failureText } from '@/core/store/mutationToastLogger'
import { translate } from '@/core/texts/translate'
import { CharUtils } from '@/core/utils/CharUtils'
import { FilePickerUtils } from '@/core/utils/FilePickerUtils'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { showProgressToast, toasts } from '@/ui/overlays/toasts'

/** Lets people put files into the lounge. */
export function useLoungeUpload() {
  const { currentUser } = useUserAuthority()
  const [requestAddress] = useLazyFileUploadUrlQuery()
  const [uploadFile] = useUploadFileToUrlMutation()
  const [createAsset] = useCreateAssetMutation()

  /** Brings a file to the storage, and hands out the name that it has there; nothing if it didn't arrive. */
  async function store({ uri, name, mimeType, size = 0 }: DocumentPickerAsset, number: number) {
    const uploadUrl = (await requestAddress(number)).data?.upload_url
    if (!uploadUrl) return
    // Browsers don't know every type.
    const type = mimeType || 'application/octet-stream'
    const { error } = await uploadFile({ uploadUrl, body: { uri, name: CharUtils.normalize(name), type, size } })
    return error ? undefined : blobName(uploadUrl)
  }

  /** One file after the other, and at the end a word on those that are missing. */
  async function upload(files: DocumentPickerAsset[], folder: LoungeFolder) {
    const missing: DocumentPickerAsset[] = []
    let refusal: RequestFailure | undefined
    for (const [i, file] of files.entries()) {
      const toast = showProgressToast(`Uploading "${file.name}"`)
      const blob_name = await store(file, toast)
      if (blob_name) {
        const { error } = await createAsset({
          assets: {
            category: folder.category,
            blob_name,
            folder_id: folder.ref_id,
            group_id: folder.group?._id ?? null,
            user_id: currentUser?._id ?? '',
            public: folder.category === FolderCategory.FAQ,
          },
        })
        refusal = error as RequestFailure | undefined
      } else missing.push(file)
      toasts.close(toast)
      if (!refusal) continue
      // The folder takes nothing, so the others wouldn't fare better.
      missing.push(...files.slice(i))
      break
    }
    if (missing.length > 0) tellMissing(missing, refusal)
  }

  return {
    /**
     * Sends what somebody picks into a folder, and stays with that folder wherever they go meanwhile. It ends with the
     * pick, so that more files can be chosen while the first are on their way.
     */
    async handleUploadFiles(folder: LoungeFolder | undefined) {
      if (!folder) return
      const options = { multiple: true, copyToCacheDirectory: false }
      await FilePickerUtils.pickFiles(({ assets }) => void upload(assets, folder), options)
    },
  }
}

/** The last part of the path; what follows the question mark may hold slashes, too. */
const blobName = (uploadUrl: string) => uploadUrl.split('?')[0]!.split('/').at(-1)!

/** How many files are named; of the others the folder itself tells. */
const namedFiles = 8

function tellMissing(files: DocumentPickerAsset[], refusal: RequestFailure | undefined) {
  const names = files.slice(0, namedFiles).map(({ name }) => `"${name}"`)
  const others = files.length - names.length
  const msg = [
    refusal && translate(failureText(refusal)),
    `Not uploaded: ${names.join(', ')}${others > 0 ? ` and ${others} more` : ''}.`,
  ]
  // It stays until somebody has seen it: they may have turned to something else for as long as the upload took.
  const id: number = toasts.show({
    variant: 'error',
    msg: msg.filter(Boolean).join(' '),
    lines: 12,
    placement: 'top-right',
    onClose: () => toasts.close(id),
  })
}
