import type { DownloadLink } from '@/core/api/attachments'
import { tellFailedDownload } from './useDownloadAttachment'

type Read = { currentData?: DownloadLink; isError: boolean; refetch: () => unknown }

/** What a `SaveLink` takes, from the read of where its file can be fetched. */
export const readAddress = ({ currentData, isError, refetch }: Read) => ({
  address: currentData?.download_url,
  askAgain() {
    if (!isError) return
    tellFailedDownload()
    refetch()
  },
})
