import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { LuDialog } from '@/ui/overlays/LuDialog'
import { createModalStack, type ModalHandle } from './createModalStack'

type Named = { _id: string; name?: string }
type FolderOrAsset = { folder?: Named; asset?: Named }

/** The dialogs that screens open by name, with what each is given. */
export type ModalParams = {
  AddingNewLeadModal: object
  NewLeadModal: object
  ConfirmProcessLeadStatusModal: { lead: Named; studentId: string }
  LoungeCreateFolderModal: { parentFolder?: Named; canShareCurrentFolder?: boolean }
  LoungeRenameModal: FolderOrAsset
  LoungeShareModal: FolderOrAsset
  /** Without a folder or asset the choice goes back to whoever opened it. */
  LoungeSharePeopleModal: FolderOrAsset & { onCloseWithData?: (viewerIds: string[]) => void }
  LoungeGetLinkModal: FolderOrAsset & { rootFolderId: string }
  LoungeDetailsModal: FolderOrAsset
  VoucherEditModal: { voucher: Named }
}

const toCome =
  (name: string) =>
  ({ modal }: { modal: ModalHandle<ModalParams> }) => {
    const close = () => modal.closeModal()
    return (
      <LuDialog headingText={name} primaryBtnText="Close" onPressPrimary={close} onPressCloseIcon={close}>
        <NotBuiltYet name={name} />
      </LuDialog>
    )
  }

export const { openModal, closeAllModals, ModalHost } = createModalStack<ModalParams>({
  AddingNewLeadModal: toCome('New lead'),
  NewLeadModal: toCome('New lead'),
  ConfirmProcessLeadStatusModal: toCome('Status of the lead'),
  LoungeCreateFolderModal: toCome('New folder'),
  LoungeRenameModal: toCome('Rename'),
  LoungeShareModal: toCome('Share'),
  LoungeSharePeopleModal: toCome('Share with people'),
  LoungeGetLinkModal: toCome('Get a link'),
  LoungeDetailsModal: toCome('Details'),
  VoucherEditModal: toCome('Voucher'),
})
