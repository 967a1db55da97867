import { useForm } from 'react-final-form'
import { LuDangerButton } from '@/ui/basics/LuDangerButton'
import { stepButton } from '../parts/stepButton'

/** Gives up what was typed on a page of the registration form, which otherwise keeps it for the next visit. */
export function CancelStep({ onPress }: { onPress: () => void }) {
  const form = useForm()
  function cancel() {
    form.reset()
    onPress()
  }
  return (
    <LuDangerButton testID="cancelBtn" onPress={cancel} style={stepButton}>
      BTN_CANCEL
    </LuDangerButton>
  )
}
