import type { DownloadLink } from '@/core/api/attachments'
import { tellFailedDownload } from './useDownloadAttachment'

type Read = {
  currentData?: DownloadLink
  isUninitialized: boolean
  refetch: () => PromiseLike<{ data?: DownloadLink }>
}

/** What a `SaveLink` takes, from the read of where its file can be fetched. */
export const readAddress = ({ currentData, isUninitialized, refetch }: Read) => ({
  address: currentData?.download_url,
  async findAddress() {
    if (isUninitialized) return
    try {
      // As long as the answer is on its way, nobody asks again.
      const { data } = await refetch()
      if (!data) tellFailedDownload()
      return data?.download_url
    } catch {
      // Its page has gone meanwhile, and with it whatever could be asked.
    }
  },
})
