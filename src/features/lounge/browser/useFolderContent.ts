import { readOnReturn } from '@/core/api/lists'
import { type LoungeMode, useAssetsQuery, useFoldersQuery } from '@/core/api/lounge'
import { contentQueries } from './contentQueries'
import type { useContentChoice } from './useContentChoice'
import type { useOpenFolder } from './useOpenFolder'

export type FolderReads = ReturnType<typeof useFolderContent>

/** Reads what lies in the folder on show, as far as it is asked for. */
export function useFolderContent(
  mode: Exclude<LoungeMode, 'private_share'>,
  open: ReturnType<typeof useOpenFolder>,
  { query, type, created }: Pick<ReturnType<typeof useContentChoice>, 'query' | 'type' | 'created'>,
) {
  const queries = contentQueries({ ...open, mode }, { query, created })
  // The address of the lounge itself is completed first.
  const isSomewhere = open.folderId !== undefined || mode !== 'private'
  // A damaged link doesn't say whose folders they would be.
  const folders = useFoldersQuery(queries.folders, {
    ...readOnReturn,
    skip: !isSomewhere || (mode === 'shares' && !open.providerId),
  })
  const images = useAssetsQuery(queries.images, { ...readOnReturn, skip: !isSomewhere || type === 'doc' })
  const videos = useAssetsQuery(queries.videos, { ...readOnReturn, skip: !isSomewhere || type === 'doc' })
  const docs = useAssetsQuery(queries.docs, { ...readOnReturn, skip: !isSomewhere || type === 'media' })
  return { queries, isSomewhere, folders, images, videos, docs }
}
