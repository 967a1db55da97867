import { captchaToken, type RecaptchaHandle } from '@/core/services/captcha'
import { showResultToast } from '@/ui/overlays/toasts'

/** What shows the school that a person is here. Ad blockers and the networks of some companies let none through. */
export async function personToken(captcha: RecaptchaHandle | null) {
  const token = await captchaToken(captcha)
  if (!token)
    showResultToast(
      'error',
      'We couldn’t make sure that you are a person. An ad blocker or your network may be in the way.',
    )
  return token
}
