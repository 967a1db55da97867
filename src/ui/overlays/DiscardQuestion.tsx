import pencil from 'lucide/dist/esm/icons/pencil-line.mjs'
import { DeleteConfirmationModal } from './DeleteConfirmationModal'
import { inTurn } from './turns'

type DiscardQuestionProps = { question?: string; onClose: () => void; onDiscard: () => unknown }

/** Asks before what was entered goes with the layer that it was entered in. */
export const DiscardQuestion = ({ question = 'Close without saving?', onClose, onDiscard }: DiscardQuestionProps) => (
  <DeleteConfirmationModal
    open
    icon={pencil}
    description={question}
    consequence="What you have entered will be lost."
    btnText={{ primary: 'BTN_DISCARD_CHANGES' }}
    onClose={onClose}
    onConfirmedClose={inTurn(onDiscard)}
  />
)
