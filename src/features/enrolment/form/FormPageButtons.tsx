import { useForm } from 'react-final-form'
import { LuButton } from '@/ui/basics/LuButton'
import { LuDangerButton } from '@/ui/basics/LuDangerButton'
import { SendButton } from '@/ui/entries/SendButton'
import { stepButton } from '../parts/stepButton'

type FormPageButtonsProps<Values> = {
  /** Left out on the first page. */
  onBack?: () => void
  /** Told what stands in the form, unless nobody has touched it. */
  onCancel: (entered?: Values) => void
}

/** The ways out of a page of the registration form. */
export function FormPageButtons<Values extends object>({ onBack, onCancel }: FormPageButtonsProps<Values>) {
  const form = useForm<Values>()
  function cancel() {
    const { pristine, values } = form.getState()
    form.reset()
    onCancel(pristine ? undefined : values)
  }
  return (
    <>
      {onBack && (
        <LuButton variant="outline" onPress={onBack} style={stepButton}>
          BTN_GO_BACK
        </LuButton>
      )}
      <LuDangerButton onPress={cancel} style={stepButton}>
        BTN_CANCEL
      </LuDangerButton>
      <SendButton style={stepButton}>BTN_CONTINUE</SendButton>
    </>
  )
}
