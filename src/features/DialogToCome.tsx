import type { ModalHandle } from '@/shell/frame/createModalStack'
import type { ModalParams } from '@/shell/frame/modalStack'
import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { LuDialog } from '@/ui/overlays/LuDialog'

/** Holds the place of a dialog that is still to come. */
export const dialogToCome =
  (name: string) =>
  ({ modal }: { modal: ModalHandle<ModalParams> }) => {
    const close = () => modal.closeModal()
    return (
      <LuDialog headingText={name} primaryBtnText="BTN_CLOSE" onPressPrimary={close} onPressCloseIcon={close}>
        <NotBuiltYet name={name} isPart />
      </LuDialog>
    )
  }
