import type { LoungeListQuery } from '@/core/api/lounge'

export type ViewerParams = {
  assetId: string
  mode?: string
  providerId?: string
  /** The open tab of the lounge. */
  rootFid?: string
  /** The list in which the file was found, as JSON text. */
  assetsQueryPayload?: string
}

/** An address with what it says beside the path. */
export function withQuery(path: string, params: Record<string, string | undefined>) {
  const known = Object.entries(params).filter((entry): entry is [string, string] => Boolean(entry[1]))
  return known.length > 0 ? `${path}?${new URLSearchParams(known)}` : path
}

/** Where a picture or film is looked at, and from there the others of its list. */
export const viewerAddress = (assetId: string, list: LoungeListQuery, params: Omit<ViewerParams, 'assetId'>) =>
  withQuery(`/assets/${encodeURIComponent(assetId)}`, { ...params, assetsQueryPayload: JSON.stringify(list) })

const modes: unknown[] = ['private', 'public', 'shares', 'private_share'] satisfies LoungeListQuery['mode'][]

/** The list that an address names; none if it can't be read. */
export function readAssetsQuery(payload: string | undefined): LoungeListQuery | undefined {
  try {
    const list = JSON.parse(payload ?? '')
    return modes.includes(list?.mode) && typeof list.folder_id === 'string' ? list : undefined
  } catch {
    return undefined
  }
}
