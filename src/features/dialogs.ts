import type { ModalDialogs } from '@/shell/frame/modalStack'

const toCome = (name: string) => () => import('./DialogToCome').then(module => ({ default: module.dialogToCome(name) }))

/** Where the dialogs come from that screens open by name with `openModal`. Each loads when it is first opened. */
export const dialogs: ModalDialogs = {
  AddingNewLeadModal: toCome('New lead'),
  NewLeadModal: toCome('New lead'),
  ConfirmProcessLeadStatusModal: toCome('Status of the lead'),
  LoungeCreateFolderModal: toCome('New folder'),
  LoungeRenameModal: toCome('Rename'),
  LoungeShareModal: toCome('Share'),
  LoungeSharePeopleModal: toCome('Share with people'),
  LoungeGetLinkModal: toCome('Get a link'),
  LoungeDetailsModal: toCome('Details'),
  VoucherEditModal: () => import('./billing-store/vouchers/VoucherEditModal'),
}
