import { Link } from 'expo-router'
import type { FormApi } from 'final-form'
import { useRef } from 'react'
import { Pressable } from 'react-native'
import { useLoginWithPinMutation } from '@/core/api/session'
import type { RecaptchaHandle } from '@/core/services/captcha'
import { Recaptcha } from '@/core/services/Recaptcha'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { changeDoorPin } from '@/shell/session/doorPin'
import { UIText } from '@/ui/basics/UIText'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { EditorForm } from '@/ui/forms/EditorForm'
import { showResultToast, toasts } from '@/ui/overlays/toasts'
import { personToken } from './personToken'
import { SignInFrame } from './SignInFrame'

/** A text, as a PIN may begin with zeros. */
type PinValues = { sign_in_code: string }

const empty: PinValues = { sign_in_code: '' }
const pinLength = 'Please enter your 4-digit PIN'
const validatePin = CommonValidators.compose(
  CommonValidators.minLength(4, pinLength),
  CommonValidators.maxLength(4, pinLength),
)

/** Where pickup persons without an account open the door list with their PIN. */
export default function PinLoginScreen() {
  const router = useExtendedRouter()
  const captcha = useRef<RecaptchaHandle>(null)
  const [checkPin] = useLoginWithPinMutation()

  async function submit({ sign_in_code }: PinValues, form: FormApi<PinValues>) {
    const token = await personToken(captcha.current)
    if (!token) return undefined
    const { data, error } = await checkPin({ sign_in_code, token })
    // Somebody else has typed theirs meanwhile.
    if (form.getState().values.sign_in_code !== sign_in_code) return undefined
    if (data && !data.valid_pickup) showResultToast('error', 'ERROR_INVALID_PIN')
    return { data: { done: data?.valid_pickup }, error }
  }

  function openDoorList(pin: string) {
    toasts.closeOutcomes()
    changeDoorPin(pin)
    // Leaves nothing to go back to.
    if (router.canDismiss()) router.dismissAll()
    router.replace('/pin-door-access')
  }

  return (
    <SignInFrame>
      <PageTitle>LABEL_SIGN_IN_WITH_PIN</PageTitle>
      <EditorForm<PinValues>
        at="page"
        label="LABEL_SIGN_IN_WITH_PIN"
        initialValues={empty}
        submitText="BTN_SIGN_IN"
        onSave={submit}
        onSaved={({ sign_in_code }) => openDoorList(sign_in_code)}
      >
        <UIText
          text="LABEL_SIGN_IN_WITH_PIN"
          heading={1}
          size={18}
          weight="semiBold"
          align="center"
          style={{ marginBottom: 8 }}
        />
        <LuField name="sign_in_code" validate={validatePin}>
          {input => <LuInput {...input} testID="pin" nativeID="pin" label="PIN" type="number" />}
        </LuField>
      </EditorForm>
      <Link asChild replace href="/sign-in">
        <Pressable style={{ alignSelf: 'center', marginTop: 4, paddingVertical: 12 }}>
          <UIText text="BTN_BACK_TO_SIGN_IN" weight="semiBold" color="primary.700" />
        </Pressable>
      </Link>
      <Recaptcha ref={captcha} action="resetPassword" />
    </SignInFrame>
  )
}
