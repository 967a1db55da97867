import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import type { LoungeListQuery, LoungeMode } from '@/core/api/lounge'
import { useLoungePermissions } from '@/features/lounge/parts/useLoungePermissions'
import { viewerAddress } from '@/features/lounge/parts/viewerAddress'
import { answerOf, type ListRead } from '@/shell/pages/ListAnswer'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { EmptyState } from '@/ui/basics/EmptyState'
import { Loader } from '@/ui/basics/Loader'
import { themed } from '@/ui/theme/theme'
import { DocumentCard } from './DocumentCard'
import { FoldersView } from './FoldersView'
import type { ItemAction, LoungeItem } from './itemActions'
import { LoadMoreText } from './LoadMoreText'
import { MediaCard } from './MediaCard'
import type { FolderReads } from './useFolderContent'
import type { ActOnItem } from './useItemActions'

const useStyles = themed(theme => ({
  // Holds the place until the school has answered.
  area: { flexGrow: 1, gap: theme.space(6), minHeight: 320 },
  content: { gap: theme.space(6) },
  // The last answer is only looked at: it may not fit what is searched for.
  stale: { opacity: 0.4, pointerEvents: 'none' },
  kind: { gap: theme.space(3) },
}))

type FolderContentProps = {
  mode: Exclude<LoungeMode, 'private_share'>
  providerId?: string
  /** The open tab. */
  rootFid?: string
  content: FolderReads
  actionsOf: (item: LoungeItem) => ItemAction[]
  act: ActOnItem
}

/** The folders, pictures, films and papers in the folder on show. */
export function FolderContent({ content, actionsOf, act, ...params }: FolderContentProps) {
  const styles = useStyles()
  const { canViewEntity } = useLoungePermissions()
  const { queries, folders, images, videos, docs } = content
  const reads = [folders, images, videos, docs].filter(({ isUninitialized }) => !isUninitialized)
  const failed = reads.filter(({ currentData, isError }) => isError && !currentData)
  const isLoading = reads.some(({ currentData, isError }) => !currentData && !isError)
  // At first all of it comes at once, so that nothing moves. Afterwards what is there stays until the rest has come.
  const [isShown, setShown] = useState(false)
  if (!isLoading && !isShown) setShown(true)
  const isEmpty = reads.every(({ currentData }) => currentData && itemsIn(currentData).length === 0)

  const controls = { actionsOf, act }
  const addressIn = (list: LoungeListQuery) => (assetId: string) => viewerAddress(assetId, list, params)
  return (
    <View aria-busy={isLoading} style={styles.area}>
      {failed.length > 0 && (
        // No higher than it needs: what could be read stands below.
        <View>
          <MissingAnswers reads={failed} />
        </View>
      )}
      {isEmpty && <EmptyState msg="LABEL_NO_FILES_FOUND" noFlex />}
      {isShown && !isEmpty && (
        <View style={[styles.content, isLoading && styles.stale]}>
          <Kind read={folders}>
            {answer => <FoldersView folders={answer.folders.filter(canViewEntity)} {...controls} />}
          </Kind>
          <Kind read={images}>
            {answer => (
              <MediaCard type="images" assets={answer.assets} addressOf={addressIn(queries.images)} {...controls} />
            )}
          </Kind>
          <Kind read={videos}>
            {answer => (
              <MediaCard type="videos" assets={answer.assets} addressOf={addressIn(queries.videos)} {...controls} />
            )}
          </Kind>
          <Kind read={docs}>{answer => <DocumentCard docs={answer.assets} {...controls} />}</Kind>
        </View>
      )}
      {isLoading && <Loader />}
    </View>
  )
}

type Answer = { folders: unknown[] } | { assets: unknown[] }
const itemsIn = (answer: Answer) => ('folders' in answer ? answer.folders : answer.assets)

type KindProps<Found> = {
  read: ListRead<Found> & {
    isUninitialized: boolean
    hasNextPage: boolean
    isFetchingNextPage: boolean
    fetchNextPage: () => PromiseLike<unknown>
  }
  children: (answer: Found) => ReactNode
}

/** What there is of one kind, as far as it has been loaded. */
function Kind<Found extends Answer>({ read, children }: KindProps<Found>) {
  const styles = useStyles()
  const answer = read.isUninitialized ? undefined : answerOf(read)
  if (!answer || itemsIn(answer).length === 0) return null
  return (
    <View style={styles.kind}>
      {children(answer)}
      {read.hasNextPage && <LoadMoreText handleLoadMore={read.fetchNextPage} isFetching={read.isFetchingNextPage} />}
    </View>
  )
}
