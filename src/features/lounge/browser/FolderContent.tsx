import type { ReactNode } from 'react'
import { View } from 'react-native'
import {
  type LoungeAsset,
  type LoungeListQuery,
  type LoungeMode,
  useAssetsQuery,
  useFoldersQuery,
} from '@/core/api/lounge'
import { restBaseUrl } from '@/core/config/addresses'
import { fileAddress } from '@/features/lounge/files/fileAddress'
import { useLoungeAddresses } from '@/features/lounge/parts/useLoungeAddresses'
import { useLoungePermissions } from '@/features/lounge/parts/useLoungePermissions'
import { viewerAddress } from '@/features/lounge/parts/viewerAddress'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { EmptyState } from '@/ui/basics/EmptyState'
import { LuButton } from '@/ui/basics/LuButton'
import { OutLink } from '@/ui/basics/OutLink'
import { UIText } from '@/ui/basics/UIText'
import { contentQueries } from './contentQueries'
import type { useOpenFolder } from './useOpenFolder'
import { WayTo } from './WayTo'

type FolderContentProps = {
  mode: Exclude<LoungeMode, 'private_share'>
  open: ReturnType<typeof useOpenFolder>
}

/** The folders, pictures, films and papers in the folder on show. */
export function FolderContent({ mode, open }: FolderContentProps) {
  const { providerId, root } = open
  const { folderAddress } = useLoungeAddresses()
  const { canViewEntity } = useLoungePermissions()
  const queries = contentQueries({ ...open, mode }, {})
  // A damaged link doesn't say whose folders they would be.
  const folders = useFoldersQuery(queries.folders, { skip: mode === 'shares' && !providerId })
  const images = useAssetsQuery(queries.images)
  const videos = useAssetsQuery(queries.videos)
  const docs = useAssetsQuery(queries.docs)
  const reads = [folders, images, videos, docs].filter(({ isUninitialized }) => !isUninitialized)
  const isEmpty = reads.every(({ currentData }) => currentData?.meta.total === 0)
  const view = (list: LoungeListQuery) => (asset: LoungeAsset) => (
    <WayTo
      key={asset.ref_id}
      name={asset.name}
      href={viewerAddress(asset.ref_id, list, { mode, providerId, rootFid: root?.ref_id })}
    />
  )
  return (
    <>
      {reads.some(({ currentData }) => !currentData) && <MissingAnswers reads={reads} />}
      {isEmpty && <EmptyState msg="LABEL_NO_FILES_FOUND" noFlex />}
      <Part read={folders}>
        {answer =>
          answer.folders
            .filter(canViewEntity)
            .map(({ ref_id, name }) => <WayTo key={ref_id} name={name} href={folderAddress(ref_id)} />)
        }
      </Part>
      <Part read={images}>{answer => answer.assets.map(view(queries.images))}</Part>
      <Part read={videos}>{answer => answer.assets.map(view(queries.videos))}</Part>
      <Part read={docs}>
        {answer =>
          answer.assets.map(asset => (
            <UIText key={asset.ref_id} style={{ paddingVertical: 12 }}>
              <OutLink href={restBaseUrl + fileAddress(asset, providerId)}>{asset.name}</OutLink>
            </UIText>
          ))
        }
      </Part>
    </>
  )
}

type PartProps<Answer> = {
  read: {
    currentData?: Answer
    hasNextPage: boolean
    fetchNextPage: () => PromiseLike<unknown>
  }
  children: (answer: Answer) => ReactNode
}

/** One kind of what lies in the folder, as far as it has been loaded. */
function Part<Answer>({ read, children }: PartProps<Answer>) {
  const { currentData, hasNextPage, fetchNextPage } = read
  if (!currentData) return null
  return (
    <View>
      {children(currentData)}
      {hasNextPage && (
        <LuButton variant="subtle" size="sm" onPress={fetchNextPage}>
          LABEL_LOAD_MORE
        </LuButton>
      )}
    </View>
  )
}
