import type { LoungeAsset } from '@/core/api/lounge'
import { path } from '@/core/api/path'
import { FolderCategory } from '@/core/enums/lounge'

/** Where the school itself hands out a file, below its base address. A paper that nobody has uploaded is written there. */
export const fileAddress = ({ ref_id, category, uploaded }: LoungeAsset, providerId?: string) =>
  category === FolderCategory.DOCUMENTS && !uploaded
    ? path`/assets/${ref_id}/download_contract`
    : path`/downloads/${ref_id}/asset` + (providerId ? `?${new URLSearchParams({ provider_id: providerId })}` : '')

/** Phones choose by the ending what can open a file, and people rename files without it. */
export const fileName = ({ name, meta_data }: LoungeAsset) =>
  /\.\w{2,5}$/.test(name) ? name : `${name}.${meta_data.mime_type?.split('/')[1] ?? 'pdf'}`
