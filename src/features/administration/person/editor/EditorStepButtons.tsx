import { use } from 'react'
import { useFormState } from 'react-final-form'
import { LuButton } from '@/ui/basics/LuButton'
import { LuDangerButton } from '@/ui/basics/LuDangerButton'
import { SendButton } from '@/ui/entries/SendButton'
import { SendingContext } from '@/ui/entries/sending'

type EditorStepButtonsProps = {
  step: number
  last: number
  onMove: (step: number) => void
  onCancel: () => void
}

const width = { minWidth: 120 }

/** The ways through a form of several steps, each of which can be saved from. A running upload is waited for. */
export function EditorStepButtons({ step, last, onMove, onCancel }: EditorStepButtonsProps) {
  const { submitting } = useFormState({ subscription: { submitting: true } })
  const { isHeld } = use(SendingContext)
  const isLast = step === last
  return (
    <>
      <LuDangerButton testID="cancelBtn" onPress={onCancel} style={[width, { marginRight: 'auto' }]}>
        BTN_CANCEL
      </LuDangerButton>
      {step > 0 && (
        <LuButton variant="outline" isLoading={isHeld} onPress={() => onMove(step - 1)} style={width}>
          BTN_PREVIOUS
        </LuButton>
      )}
      {(!isLast || last === 0) && (
        <SendButton variant="outline" isLoading={submitting} style={width}>
          BTN_SAVE_AS_DRAFT
        </SendButton>
      )}
      {isLast ? (
        <SendButton testID="saveBtn" isLoading={submitting} style={width}>
          BTN_SAVE
        </SendButton>
      ) : (
        <LuButton isLoading={isHeld} onPress={() => onMove(step + 1)} style={width}>
          BTN_NEXT
        </LuButton>
      )}
    </>
  )
}
