import { type ComponentProps, useEffect, useRef, useState } from 'react'
import type { LoungeFolder } from '@/core/api/lounge'
import { FolderCategory } from '@/core/enums/lounge'
import { LoungeActionModals } from '@/features/lounge/files/LoungeActionModals'
import { useAssetDownload, useDownloadAddress } from '@/features/lounge/files/useAssetDownload'
import { useLoungeUpload } from '@/features/lounge/files/useLoungeUpload'
import { openModal } from '@/shell/frame/modalStack'
import { useKeptDialog } from '@/ui/overlays/useKeptDialog'
import type { Addition } from './additions'
import { type ItemAction, isFile, type LoungeItem, takesViewers } from './itemActions'
import { LoungeAppActionSheet } from './LoungeAppActionSheet'

/** Does something with an item. "open" and "close" tell of its menu, "sheet" asks a parent what to do. */
export type ActOnItem = (action: ItemAction | Addition | 'open' | 'close' | 'sheet', item: LoungeItem) => unknown

const named = { rename: 'LoungeRenameModal', share: 'LoungeShareModal', details: 'LoungeDetailsModal' } as const

/** What people do with the folders and files that they see, and the dialogs that belong to it. */
export function useItemActions(root: LoungeFolder | undefined) {
  const { handleUploadFiles } = useLoungeUpload()
  const { handleAssetDownload } = useAssetDownload()
  const sheet = useKeptDialog<LoungeItem>()
  /** The item whose menu is open. Its address is asked for anew each time, as it doesn't hold for long. */
  const [chosen, setChosen] = useState<LoungeItem>()
  const [asked, setAsked] =
    useState<Pick<ComponentProps<typeof LoungeActionModals>, 'activeModal' | 'asset' | 'folder'>>()
  const address = useDownloadAddress(chosen && isFile(chosen) ? chosen : undefined)

  function perform(action: Parameters<ActOnItem>[0], item: LoungeItem) {
    const subject = isFile(item) ? { asset: item } : { folder: item }
    switch (action) {
      case 'open':
        return setChosen(item)
      case 'close':
        return setChosen(undefined)
      case 'sheet':
        setChosen(item)
        return sheet.open(item)
      case 'rename':
      case 'share':
      case 'details':
        return openModal(named[action], subject)
      case 'getLink':
        return openModal('LoungeGetLinkModal', { rootFolderId: root?.ref_id, ...subject })
      case 'createFolder':
        return openModal('LoungeCreateFolderModal', {
          parentFolder: subject.folder,
          canShareCurrentFolder: takesViewers(subject.folder),
        })
      case 'addAsset':
        return handleUploadFiles(subject.folder)
      case 'download':
        if (subject.asset) return handleAssetDownload(subject.asset, item === chosen ? address : undefined)
    }
    return setAsked({ activeModal: action, ...subject })
  }

  // The same for the whole life of the page, so that no card is drawn anew for it.
  const latest = useRef(perform)
  useEffect(() => {
    latest.current = perform
  })
  const [act] = useState((): ActOnItem => (action, item) => latest.current(action, item))

  const dialogs = (
    <>
      <LoungeAppActionSheet
        isOpen={sheet.isOpen}
        hideGetLink={sheet.subject?.category === FolderCategory.DOCUMENTS}
        onClose={() => {
          sheet.close()
          setChosen(undefined)
        }}
        onSelectItem={action => act(action, sheet.subject!)}
      />
      {asked && <LoungeActionModals {...asked} onClose={() => setAsked(undefined)} />}
    </>
  )
  return { act, dialogs }
}
