import { UIText } from '@/ui/basics/UIText'
import { LuDialog } from '@/ui/overlays/LuDialog'
import { Overlay } from '@/ui/overlays/Overlay'

type SetTourDateProps = { open: boolean; onClose: () => void }

/** Publishes the hours in which families can visit the school. */
export const SetTourDate = ({ open, onClose }: SetTourDateProps) => (
  <Overlay isOpen={open} onClose={onClose}>
    <LuDialog
      headingText="LABEL_SET_TOUR"
      primaryBtnText="BTN_CLOSE"
      onPressPrimary={onClose}
      onPressCloseIcon={onClose}
    >
      <UIText text="This dialog isn’t built yet." />
    </LuDialog>
  </Overlay>
)
