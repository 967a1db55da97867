import pencil from 'lucide/dist/esm/icons/pencil-line.mjs'
import type { Words } from '@/core/texts/translate'
import { DeleteConfirmationModal } from './DeleteConfirmationModal'
import { inTurn } from './turns'

type DiscardQuestionProps = {
  question?: string
  /** Where it was entered, if that isn't in sight. */
  about?: Words
  onClose: () => void
  onDiscard: () => unknown
}

/** Asks before what was entered goes with the layer that it was entered in. */
export const DiscardQuestion = ({
  question = 'Close without saving?',
  about,
  onClose,
  onDiscard,
}: DiscardQuestionProps) => (
  <DeleteConfirmationModal
    open
    icon={pencil}
    description={question}
    about={about}
    consequence="What you have entered will be lost."
    btnText={{ primary: 'BTN_DISCARD_CHANGES' }}
    onClose={onClose}
    onConfirmedClose={inTurn(onDiscard)}
  />
)
