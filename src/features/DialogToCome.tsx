import type { DialogProps } from '@/shell/frame/modalStack'
import { UIText } from '@/ui/basics/UIText'
import { LuDialog } from '@/ui/overlays/LuDialog'

/** Holds the place of a dialog that is still to come. */
export const dialogToCome =
  (name: string) =>
  ({ modal }: DialogProps) => {
    const close = () => modal.closeModal()
    return (
      <LuDialog headingText={name} primaryBtnText="BTN_CLOSE" onPressPrimary={close} onPressCloseIcon={close}>
        <UIText text="This dialog isn’t built yet." />
      </LuDialog>
    )
  }
