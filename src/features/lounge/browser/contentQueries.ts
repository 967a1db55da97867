import type { LoungeFolder, LoungeListQuery, LoungeMode } from '@/core/api/lounge'
import { FolderCategory } from '@/core/enums/lounge'

/** What the content of a folder is narrowed to. */
export type ContentChoice = { query?: string; created?: '7' | '14' | '28' | null }

type OpenFolder = {
  mode: Exclude<LoungeMode, 'private_share'>
  folderId?: string
  /** The open tab. */
  root?: LoungeFolder
  /** Who has sent the link by which the page was opened. */
  providerId?: string
}

/** The four lists of which the content of a folder consists. */
export function contentQueries(
  { mode, folderId, root, providerId }: OpenFolder,
  { query = '', created = null }: ContentChoice,
) {
  const isShared = root?.category === FolderCategory.SHARED
  // What others have shared lies in folders of theirs: its top is no folder.
  const isAtSharedTop = isShared && folderId === root.ref_id
  const place: LoungeListQuery = {
    mode: isShared ? 'private_share' : mode,
    folder_id: isAtSharedTop ? '' : (folderId ?? ''),
    query,
    ...(mode === 'shares' && { provider_id: providerId ?? '' }),
  }
  const files = (mime_type: 'image' | 'video' | 'doc'): LoungeListQuery => ({
    ...place,
    filter: { created, mime_type, shared_parent: !isAtSharedTop },
  })
  return {
    folders: { ...place, filter: { created, ...(!isAtSharedTop && { shared_parent: true }) } },
    images: files('image'),
    videos: files('video'),
    docs: files('doc'),
  }
}
