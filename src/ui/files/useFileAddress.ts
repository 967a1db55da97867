import { useAttachmentDownloadQuery } from '@/core/api/lounge'
import { tellFailedDownload } from './useDownloadAttachment'

/** Where a stored file can be fetched, and what happens at a press as long as that isn't known. */
export function useFileAddress(blob?: string) {
  const { currentData, isError, refetch } = useAttachmentDownloadQuery({ blob_name: blob ?? '' }, { skip: !blob })
  return {
    address: currentData?.download_url,
    askAgain() {
      if (!isError) return
      tellFailedDownload()
      refetch()
    },
  }
}
