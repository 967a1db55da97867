/*
 * Offers a button that opens the modal for a new folder.
 */
import plus from 'lucide/dist/esm/icons/plus.mjs'
import type { LoungeFolder } from '@/core/api/lounge'
import { openModal } from '@/shell/frame/modalStack'
import { LuButton } from '@/ui/basics/LuButton'

type CreateFolderButtonProps = { parentFolder: LoungeFolder; canShareCurrentFolder: boolean }

/**
 * The props go to the modal whole, so a field added to their type reaches it as well.
 */
export const CreateFolderButton = (params: CreateFolderButtonProps) => (
  <LuButton
    variant="outline"
    testID="createFolderBtn"
    LeftIconName={plus}
    onPress={() => openModal('LoungeCreateFolderModal', params)}
  >
    BTN_CREATE_FOLDER
  </LuButton>
)
