import type { ModalDialogs } from '@/shell/frame/modalStack'

/** Where the dialogs come from that screens open by name with `openModal`. Each loads when it is first opened. */
export const dialogs: ModalDialogs = {
  AddingNewLeadModal: () => import('./enrolment/leads/AddingNewLeadModal'),
  NewLeadModal: () => import('./enrolment/leads/NewLeadModal'),
  ConfirmProcessLeadStatusModal: () => import('./enrolment/leads/ConfirmProcessLeadStatusModal'),
  LoungeCreateFolderModal: () => import('./lounge/files/CreateFolderModal'),
  LoungeRenameModal: () => import('./lounge/files/RenameModal'),
  LoungeShareModal: () => import('./lounge/sharing/ShareFileModal'),
  LoungeSharePeopleModal: () => import('./lounge/sharing/IncludeSpecificPeopleModal'),
  LoungeGetLinkModal: () => import('./lounge/sharing/GetLinkModal'),
  LoungeDetailsModal: () => import('./lounge/sharing/FileDetailsModal'),
  VoucherEditModal: () => import('./billing-store/vouchers/VoucherEditModal'),
}
