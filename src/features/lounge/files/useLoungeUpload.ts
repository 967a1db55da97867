import type { DocumentPickerAsset } from 'expo-document-picker'
import { useLazyFileUploadUrlQuery, useUploadFileToUrlMutation } from '@/core/api/attachments'
import type { RequestFailure } from '@/core/api/isRefused'
import { type LoungeFolder, loungeApi, useCreateAssetMutation } from '@/core/api/lounge'
import { FolderCategory } from '@/core/enums/lounge'
import { FilePickerUtils } from '@/core/services/FilePickerUtils'
import { useAppDispatch } from '@/core/store/createStore'
import { failureText } from '@/core/store/mutationToastLogger'
import { translate } from '@/core/texts/translate'
import { CharUtils } from '@/core/utils/CharUtils'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { tell } from '@/ui/basics/tell'
import { keepOnTheWay } from '@/ui/entries/sending'
import { showProgressToast, toasts } from '@/ui/overlays/toasts'

/** Lets people put files into the lounge. */
export function useLoungeUpload() {
  const dispatch = useAppDispatch()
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
    const arrived: string[] = []
    const missing: string[] = []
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
        if (!refusal) arrived.push(file.name)
      } else missing.push(file.name)
      toasts.close(toast)
      if (!refusal) continue
      // The folder takes nothing, so the others wouldn't fare better.
      missing.push(...files.slice(i).map(({ name }) => name))
      break
    }
    dispatch(loungeApi.util.invalidateTags(['LoungeAsset']))
    // Whoever sees the folder sees them come.
    if (arrived.length > 0) tell(arrived.length > 1 ? `Uploaded ${arrived.length} files` : `Uploaded "${arrived[0]}"`)
    tellMissing(folder, { arrived, missing, refusal })
  }

  return {
    /**
     * Sends what somebody picks into a folder, and stays with that folder wherever they go meanwhile. It ends with the
     * pick, so that more files can be chosen while the first are on their way.
     */
    async handleUploadFiles(folder: LoungeFolder | undefined) {
      if (!folder) return
      const options = { multiple: true, copyToCacheDirectory: false }
      await FilePickerUtils.pickFiles(({ assets }) => void keepOnTheWay(upload(assets, folder)), options)
    },
  }
}

/** The last part of the path; what follows the question mark may hold slashes, too. */
const blobName = (uploadUrl: string) => uploadUrl.split('?')[0]!.split('/').at(-1)!

/** How many files are named; of the others the folder itself tells. */
const namedFiles = 8

/** What the notice about a folder says, by its `ref_id`. */
const told = new Map<string, { notice: number; names: string[] }>()

type Outcome = { arrived: string[]; missing: string[]; refusal?: RequestFailure }

/** Names what hasn't arrived in a folder. What was missing there before and has come by now is named no more. */
function tellMissing({ ref_id }: LoungeFolder, { arrived, missing, refusal }: Outcome) {
  const last = told.get(ref_id)
  const before = last && toasts.isActive(last.notice) ? last.names : []
  const names = [...new Set([...before.filter(name => !arrived.includes(name)), ...missing])]
  if (missing.length === 0 && names.length === before.length) return
  if (last) toasts.close(last.notice)
  if (names.length === 0) return

  const named = names.slice(0, namedFiles).map(name => `"${name}"`)
  const others = names.length - named.length
  const msg = [
    refusal && translate(failureText(refusal)),
    `Not uploaded: ${named.join(', ')}${others > 0 ? ` and ${others} more` : ''}.`,
  ]
  // It stays until somebody has seen it: they may have turned to something else for as long as the upload took.
  const notice: number = toasts.show({
    variant: 'error',
    msg: msg.filter(Boolean).join(' '),
    lines: 12,
    placement: 'top-right',
    onClose: () => toasts.close(notice),
  })
  told.set(ref_id, { notice, names })
}
