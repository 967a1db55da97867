import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import {
  type LoungeAsset,
  type LoungeFolder,
  type LoungeListQuery,
  type LoungeMode,
  useAssetsQuery,
  useFoldersQuery,
} from '@/core/api/lounge'
import { LoungeActionModals } from '@/features/lounge/files/LoungeActionModals'
import { useAssetDownload } from '@/features/lounge/files/useAssetDownload'
import { useLoungeUpload } from '@/features/lounge/files/useLoungeUpload'
import { useLoungeAddresses } from '@/features/lounge/parts/useLoungeAddresses'
import { useLoungePermissions } from '@/features/lounge/parts/useLoungePermissions'
import { viewerAddress } from '@/features/lounge/parts/viewerAddress'
import { openModal } from '@/shell/frame/modalStack'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { EmptyState } from '@/ui/basics/EmptyState'
import { LuButton } from '@/ui/basics/LuButton'
import { ActionMenu } from '@/ui/menus/ActionMenu'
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
  const { handleAssetDownload } = useAssetDownload()
  const queries = contentQueries({ ...open, mode }, {})
  // A damaged link doesn't say whose folders they would be.
  const folders = useFoldersQuery(queries.folders, { skip: mode === 'shares' && !providerId })
  const images = useAssetsQuery(queries.images)
  const videos = useAssetsQuery(queries.videos)
  const docs = useAssetsQuery(queries.docs)
  const reads = [folders, images, videos, docs].filter(({ isUninitialized }) => !isUninitialized)
  const isEmpty = reads.every(({ currentData }) => currentData?.meta.total === 0)
  const view = (list: LoungeListQuery) => (asset: LoungeAsset) => (
    <Item key={asset.ref_id} asset={asset}>
      <WayTo name={asset.name} href={viewerAddress(asset.ref_id, list, { mode, providerId, rootFid: root?.ref_id })} />
    </Item>
  )
  return (
    <>
      {open.folder && <FolderActions folder={open.folder} />}
      {reads.some(({ currentData }) => !currentData) && <MissingAnswers reads={reads} />}
      {isEmpty && <EmptyState msg="LABEL_NO_FILES_FOUND" noFlex />}
      <Part read={folders}>
        {answer =>
          answer.folders.filter(canViewEntity).map(folder => (
            <Item key={folder.ref_id} folder={folder}>
              <WayTo name={folder.name} href={folderAddress(folder.ref_id)} />
            </Item>
          ))
        }
      </Part>
      <Part read={images}>{answer => answer.assets.map(view(queries.images))}</Part>
      <Part read={videos}>{answer => answer.assets.map(view(queries.videos))}</Part>
      <Part read={docs}>
        {answer =>
          answer.assets.map(asset => (
            <Item key={asset.ref_id} asset={asset}>
              <LuButton role="link" variant="ghost" onPress={() => handleAssetDownload(asset)}>
                {asset.name}
              </LuButton>
            </Item>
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

/** What can be done in the folder on show. */
function FolderActions({ folder }: { folder: LoungeFolder }) {
  const { isInternalUser } = useUserAuthority()
  const { handleUploadFiles } = useLoungeUpload()
  const canShareCurrentFolder = !folder.shared_with?.viewers?.length
  if (!isInternalUser) return null
  return (
    <View style={{ flexDirection: 'row', gap: 16 }}>
      <LuButton onPress={() => openModal('LoungeCreateFolderModal', { parentFolder: folder, canShareCurrentFolder })}>
        BTN_CREATE_FOLDER
      </LuButton>
      <LuButton onPress={() => handleUploadFiles(folder)}>BTN_UPLOAD_MEDIA_FILES</LuButton>
    </View>
  )
}

type ItemProps = { asset?: LoungeAsset; folder?: LoungeFolder; children: ReactNode }

/** A folder or file, and what can be done with it. */
function Item({ asset, folder, children }: ItemProps) {
  const { isAuthenticated, isInternalUser } = useUserAuthority()
  const { handleAssetDownload } = useAssetDownload()
  const [active, setActive] = useState<'delete' | 'download'>()
  const item = { asset, folder }
  const forStaff = [
    { name: 'LABEL_RENAME', onPress: () => openModal('LoungeRenameModal', item) },
    { name: 'LABEL_SHARE', onPress: () => openModal('LoungeShareModal', item) },
    { name: 'LABEL_DELETE', onPress: () => setActive('delete') },
  ]
  const forMembers = [
    { name: 'LABEL_GET_LINK', onPress: () => openModal('LoungeGetLinkModal', item) },
    { name: 'LABEL_DETAILS', onPress: () => openModal('LoungeDetailsModal', item) },
  ]
  const download = {
    name: 'LABEL_DOWNLOAD',
    onPress: () => (asset ? void handleAssetDownload(asset) : setActive('download')),
  }
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 16 }}>
      {children}
      <ActionMenu
        aria-label={`Actions for ${(asset ?? folder)?.name}`}
        actions={[...(isInternalUser ? forStaff : []), ...(isAuthenticated ? forMembers : []), download]}
      />
      <LoungeActionModals activeModal={active} {...item} onClose={() => setActive(undefined)} />
    </View>
  )
}
