import { useLocalSearchParams } from 'expo-router'
import { useRef } from 'react'
import { isDenied } from '@/core/api/isRefused'
import {
  useUserAcceptInvitationMutation,
  useUserPasswordResetMutation,
  useValidateTokenQuery,
} from '@/core/api/session'
import type { RecaptchaHandle } from '@/core/services/captcha'
import { Recaptcha } from '@/core/services/Recaptcha'
import { Notice } from '@/shell/pages/Notice'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { LuButton } from '@/ui/basics/LuButton'
import { LuLoadableView } from '@/ui/basics/LuLoadableView'
import { LinkExpired } from './LinkExpired'
import { personToken } from './personToken'
import { type NewPasswordValues, SetNewPassword } from './SetNewPassword'
import { SignInFrame } from './SignInFrame'

/** Where the mailed links lead: those for a new password, and those that invite a person to the school. */
export default function ResetPasswordScreen() {
  const router = useExtendedRouter()
  const { token = '', type, name } = useLocalSearchParams<{ token?: string; type?: string; name?: string }>()
  const isInvitation = type === 'invitation'
  const {
    data: isValid,
    isLoading,
    error,
    refetch,
  } = useValidateTokenQuery({
    token,
    ...(isInvitation && { type: 'invitation_token' }),
  })
  const captcha = useRef<RecaptchaHandle>(null)
  const [resetPassword] = useUserPasswordResetMutation()
  const [acceptInvitation] = useUserAcceptInvitationMutation()

  async function submit({ password, confirmPassword }: NewPasswordValues) {
    const recaptcha_token = await personToken(captcha.current)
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
      ) : error && !isDenied(error) ? (
        <NotChecked retry={refetch} />
      ) : (
        <LinkExpired />
      )}
    </LuLoadableView>
  )
}

/** The link may serve as well as ever: only the school didn't say so. */
function NotChecked({ retry }: { retry: () => unknown }) {
  const title = 'We couldn’t check your link'
  return (
    <>
      <PageTitle>{title}</PageTitle>
      <Notice title={title} hint="The school doesn’t answer right now. Please try again in a moment.">
        <LuButton onPress={retry}>BTN_TRY_AGAIN</LuButton>
      </Notice>
    </>
  )
}
