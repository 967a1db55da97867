import type { ModalDialogs } from '@/shell/frame/modalStack'

const toCome = (name: string) => () => import('./DialogToCome').then(module => ({ default: module.dialogToCome(name) }))

/** Where the dialogs come from that screens open by name with `openModal`. Each loads when it is first opened. */
export const dialogs: ModalDialogs = {
  AddingNewLeadModal: toCome('New lead'),
  NewLeadModal: toCome('New lead'),
  ConfirmProcessLeadStatusModal: toCome('Status of the lead'),
  LoungeCreateFolderModal: () => import('./lounge/files/CreateFolderModal'),
  LoungeRenameModal: () => import('./lounge/files/RenameModal'),
  LoungeShareModal: () => import('./lounge/sharing/ShareFileModal'),
  LoungeSharePeopleModal: () => import('./lounge/sharing/IncludeSpecificPeopleModal'),
  LoungeGetLinkModal: () => import('./lounge/sharing/GetLinkModal'),
  LoungeDetailsModal: () => import('./lounge/sharing/FileDetailsModal'),
  VoucherEditModal: () => import('./billing-store/vouchers/VoucherEditModal'),
}
