import { useLocalSearchParams } from 'expo-router'
import { useRef } from 'react'
import {
  useUserAcceptInvitationMutation,
  useUserPasswordResetMutation,
  useValidateTokenQuery,
} from '@/core/api/session'
import { captchaToken, type RecaptchaHandle } from '@/core/services/captcha'
import { Recaptcha } from '@/core/services/Recaptcha'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { LuLoadableView } from '@/ui/basics/LuLoadableView'
import { LinkExpired } from './LinkExpired'
import { type NewPasswordValues, SetNewPassword } from './SetNewPassword'
import { SignInFrame } from './SignInFrame'

/** Where the mailed links lead: those for a new password, and those that invite a person to the school. */
export default function ResetPasswordScreen() {
  const router = useExtendedRouter()
  const { token = '', type, name } = useLocalSearchParams<{ token?: string; type?: string; name?: string }>()
  const isInvitation = type === 'invitation'
  const { data: isValid, isLoading } = useValidateTokenQuery({
    token,
    ...(isInvitation && { type: 'invitation_token' }),
  })
  const captcha = useRef<RecaptchaHandle>(null)
  const [resetPassword] = useUserPasswordResetMutation()
  const [acceptInvitation] = useUserAcceptInvitationMutation()

  async function submit({ password, confirmPassword }: NewPasswordValues) {
    const recaptcha_token = await captchaToken(captcha.current)
    if (!recaptcha_token) return undefined
    const user = { password, password_confirmation: confirmPassword }
    return isInvitation
      ? acceptInvitation({ user: { ...user, invitation_token: token }, recaptcha_token })
      : resetPassword({ user: { ...user, reset_password_token: token }, recaptcha_token })
  }

  return (
    <LuLoadableView isLoading={isLoading}>
      {isValid ? (
        <SignInFrame>
          <PageTitle>LABEL_NEW_PASSWORD</PageTitle>
          <SetNewPassword onSave={submit} onSaved={() => router.push('/sign-in')} userName={name} />
          <Recaptcha ref={captcha} action="resetPassword" />
        </SignInFrame>
      ) : (
        <LinkExpired />
      )}
    </LuLoadableView>
  )
}
