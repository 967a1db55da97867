import type { FormApi } from 'final-form'
import { useRef } from 'react'
import { useUserPasswordResetLinkMutation } from '@/core/api/session'
import { captchaToken, type RecaptchaHandle } from '@/core/services/captcha'
import { Recaptcha } from '@/core/services/Recaptcha'
import { PageTitle } from '@/shell/router/PageTitle'
import { ForgotPassword, type ForgotPasswordValues } from './ForgotPassword'
import { SignInFrame } from './SignInFrame'

/** Mails a link for a new password to whoever has forgotten theirs. */
export default function ForgotPasswordScreen() {
  const captcha = useRef<RecaptchaHandle>(null)
  const [sendLink] = useUserPasswordResetLinkMutation()

  async function submit(user: ForgotPasswordValues, form: FormApi<ForgotPasswordValues>) {
    const recaptcha_token = await captchaToken(captcha.current)
    if (!recaptcha_token) return
    const { error } = await sendLink({ user, recaptcha_token })
    // The address stays, for those who have to ask once more.
    if (!error) form.resetFieldState('email')
  }

  return (
    <SignInFrame>
      <PageTitle>QUEST_FORGOT_PASSWORD</PageTitle>
      <ForgotPassword onSubmit={submit} />
      <Recaptcha ref={captcha} action="mailPasswordReset" />
    </SignInFrame>
  )
}
