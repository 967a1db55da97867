import { type Disposition, type DownloadLinkRequest, useDownloadLinkMutation } from '@/core/api/attachments'
import { tokenKey } from '@/core/api/baseApi'
import type { RequestFailure } from '@/core/api/isRefused'
import { restBaseUrl } from '@/core/config/addresses'
import { LuStorageService } from '@/core/services/LuStorageService'
import { fetchFile, mayKeep, presentFile } from '@/core/services/storedFile'
import { failureText } from '@/core/store/mutationToastLogger'
import { toasts } from '@/ui/overlays/toasts'

/** Saves invoices on the device and shows them. It tells the person how that went, and never fails. */
export function useDownloadAttachment() {
  const [requestLink] = useDownloadLinkMutation()

  // Invoices are PDFs, and phones choose by the ending what can open a file.
  async function downloadAttachment(request: DownloadLinkRequest, extension = 'pdf') {
    const { data, error } = await requestLink({ body: request })
    if (!data?.download_url) {
      // A refusal that the school has put into words is on screen already.
      if (!error || !failureText(error as RequestFailure)) tellFailedDownload()
      return
    }

    await saveFile(data.download_url, `${request.name}${extension && `.${extension}`}`, request.disposition)
  }
  return { downloadAttachment }
}

/** Fetches a file onto the device and shows it. It tells the person how that went, and never fails. */
export async function saveFile(address: string, name: string, disposition: Disposition) {
  if (!(await mayKeep(name).catch(() => false))) return void tell('error', notAllowed, 7000)
  const saving = tell('loading', 'Saving...', 3000)
  const file = await sessionFor(address)
    .then(headers => fetchFile(address, fileName(name), headers))
    .catch(() => undefined)
  toasts.close(saving)
  if (!file) return tellFailedDownload()

  const tellSaved = () => void tell('success', 'File has been saved to your device.', 2000)
  await presentFile(file, disposition, tellSaved).catch(error => console.warn(error))
}

const notAllowed = 'This app may not add to your photos. You can allow it in the settings of your phone.'

const tell = (variant: 'loading' | 'success' | 'error', msg: string, lifetime: number) =>
  toasts.show({ variant, msg, placement: 'bottom-right' }, lifetime)

export const tellFailedDownload = () => void tell('error', 'Failed to download file. Try again later.', 2000)

/** Digits of the clock keep one download from replacing the last; what a path is made of stays out. */
const fileName = (name: string) => `${String(Date.now()).slice(-4)}${name}`.replace(/[/\\\p{Cc}]/gu, '')

/** The session goes to the school alone: files may lie elsewhere. */
async function sessionFor(address: string): Promise<Record<string, string>> {
  const token = new URL(address).origin === new URL(restBaseUrl).origin && (await LuStorageService.getItem(tokenKey))
  return token ? { Authorization: token } : {}
}
