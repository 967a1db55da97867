import type { Lead } from '@/core/api/leads'
import type { LoungeAsset, LoungeFolder } from '@/core/api/lounge'
import type { Voucher } from '@/core/api/vouchers'
import { createModalStack, type Dialogs, type ModalHandle } from './createModalStack'

type FolderOrAsset = { folder?: LoungeFolder; asset?: LoungeAsset }

/** The dialogs that screens open by name, with what each is given. */
export type ModalParams = {
  AddingNewLeadModal: object
  NewLeadModal: object
  /** `studentId` is the `_id` of the lead's child that is offered a place. */
  ConfirmProcessLeadStatusModal: { lead: Lead; studentId: string }
  LoungeCreateFolderModal: { parentFolder?: LoungeFolder; canShareCurrentFolder?: boolean }
  LoungeRenameModal: FolderOrAsset
  LoungeShareModal: FolderOrAsset
  /** Without a folder or asset the choice goes back to whoever opened it, for a folder to come in `parentFolder`. */
  LoungeSharePeopleModal: FolderOrAsset & {
    parentFolder?: LoungeFolder
    onCloseWithData?: (viewerIds: string[]) => void
  }
  /** `rootFolderId` is the open tab of the lounge, if there is one. */
  LoungeGetLinkModal: FolderOrAsset & { rootFolderId?: string }
  LoungeDetailsModal: FolderOrAsset
  VoucherEditModal: { voucher: Voucher }
}

/** What each of them is given: `function ShareFileModal({ modal }: DialogProps<'LoungeShareModal'>)`. */
export type DialogProps<Name extends keyof ModalParams = keyof ModalParams> = { modal: ModalHandle<ModalParams, Name> }

/** The map of where they come from is handed in by the layout of the signed-in area, as they belong to many areas. */
export type ModalDialogs = Dialogs<ModalParams>

export const { openModal, closeAllModals, ModalHost } = createModalStack<ModalParams>()
