import { useLocalSearchParams } from 'expo-router'
import { type LoungeAsset, useLoungeDownloadQuery } from '@/core/api/lounge'
import { restBaseUrl } from '@/core/config/addresses'
import type { ViewerParams } from '@/features/lounge/parts/viewerAddress'
import { saveFrom } from '@/ui/files/saveFrom'
import { fileAddress, fileName } from './fileAddress'

/** What the storage hands out by itself; the school fetches everything else there. */
const issuedTypes = ['video/quicktime', 'video/webm', 'video/mp4', 'image/jpeg', 'image/png']
const isIssued = ({ meta_data }: LoungeAsset) => issuedTypes.includes(meta_data.mime_type ?? '')

/**
 * The address of a picture or film in the storage. Cards ask for it as soon as the menu of that file is open: browsers
 * open nothing that comes later than the press.
 */
export function useDownloadAddress(asset: LoungeAsset | undefined) {
  const { providerId } = useLocalSearchParams<ViewerParams>()
  const isAsked = asset !== undefined && isIssued(asset)
  const request = { id: asset?.ref_id ?? '', provider_id: providerId }
  return useLoungeDownloadQuery(request, { skip: !isAsked }).currentData?.download_url
}

/** Saves files of the lounge on the device. */
export function useAssetDownload() {
  const { providerId } = useLocalSearchParams<ViewerParams>()
  return {
    /** `address` is that of `useDownloadAddress`. Until it is there, and for papers, the school's own serves. */
    async handleAssetDownload(asset: LoungeAsset | undefined, address?: string) {
      if (!asset) return
      const isFromStorage = address !== undefined && isIssued(asset)
      await saveFrom(isFromStorage ? address : restBaseUrl + fileAddress(asset, providerId), fileName(asset))
    },
  }
}
