import { useRef } from 'react'
import { useUserPasswordResetLinkMutation } from '@/core/api/session'
import type { RecaptchaHandle } from '@/core/services/captcha'
import { Recaptcha } from '@/core/services/Recaptcha'
import { PageTitle } from '@/shell/router/PageTitle'
import { ForgotPassword, type ForgotPasswordValues } from './ForgotPassword'
import { personToken } from './personToken'
import { SignInFrame } from './SignInFrame'

/** Mails a link for a new password to whoever has forgotten theirs. */
export default function ForgotPasswordScreen() {
  const captcha = useRef<RecaptchaHandle>(null)
  const [sendLink] = useUserPasswordResetLinkMutation()

  async function submit(user: ForgotPasswordValues) {
    const recaptcha_token = await personToken(captcha.current)
    return recaptcha_token ? sendLink({ user, recaptcha_token }) : undefined
  }

  return (
    <SignInFrame>
      <PageTitle>QUEST_FORGOT_PASSWORD</PageTitle>
      {/* The address stays, for those who have to ask once more. */}
      <ForgotPassword onSave={submit} onSaved={(_, form) => form.resetFieldState('email')} />
      <Recaptcha ref={captcha} action="mailPasswordReset" />
    </SignInFrame>
  )
}
