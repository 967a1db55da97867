import { useForm } from 'react-final-form'
import { LuButton } from '@/ui/basics/LuButton'
import { LuDangerButton } from '@/ui/basics/LuDangerButton'
import { stepButton } from '../parts/stepButton'

type CancelStepProps = {
  onPress: () => void
  /** Where little is given up. */
  isPlain?: boolean
}

/** Gives up what was typed on a page of the registration form, which otherwise keeps it for the next visit. */
export function CancelStep({ onPress, isPlain = false }: CancelStepProps) {
  const form = useForm()
  function cancel() {
    form.reset()
    onPress()
  }
  const button = { testID: 'cancelBtn', onPress: cancel, style: stepButton, children: 'BTN_CANCEL' }
  return isPlain ? <LuButton variant="outline" {...button} /> : <LuDangerButton {...button} />
}
