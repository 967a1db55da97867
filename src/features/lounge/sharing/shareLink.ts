import type { LoungeAsset, LoungeFolder } from '@/core/api/lounge'

/** The viewer shows pictures and films. Of everything else, the school has the link. */
export const isViewable = ({ meta_data }: LoungeAsset) => /^(image|video)\//.test(meta_data.mime_type ?? '')

/** Where others see a picture or film as its sender sees it. */
export const assetLink = (siteUrl: string, { ref_id }: LoungeAsset, senderId: string) =>
  `${siteUrl}/assets/${encodeURIComponent(ref_id)}?${new URLSearchParams({ providerId: senderId, mode: 'shares' })}`

/** `rootFid` is the open tab of the sender's lounge. */
export const folderLink = (siteUrl: string, { ref_id }: LoungeFolder, senderId: string, rootFid = '') =>
  `${siteUrl}/lounge/${encodeURIComponent(ref_id)}?${new URLSearchParams({ rootFid, providerId: senderId, mode: 'shares' })}`
