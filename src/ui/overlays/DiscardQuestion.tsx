import pencil from 'lucide/dist/esm/icons/pencil-line.mjs'
import { DeleteConfirmationModal } from './DeleteConfirmationModal'

/** Asks before what was entered goes with the layer that it was entered in. */
export const DiscardQuestion = ({ onClose, onDiscard }: { onClose: () => void; onDiscard: () => unknown }) => (
  <DeleteConfirmationModal
    open
    icon={pencil}
    description="Close without saving?"
    consequence="What you have entered will be lost."
    btnText={{ primary: 'BTN_DISCARD_CHANGES' }}
    onClose={onClose}
    onConfirmedClose={onDiscard}
  />
)
