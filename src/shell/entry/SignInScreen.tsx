import type { FormApi } from 'final-form'
import { useEffect, useRef } from 'react'
import { View } from 'react-native'
import { isDone } from '@/core/api/isRefused'
import { useUserSignInMutation } from '@/core/api/session'
import type { RecaptchaHandle } from '@/core/services/captcha'
import { Recaptcha } from '@/core/services/Recaptcha'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { usePagesAhead } from '@/shell/router/usePagesAhead'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { toasts } from '@/ui/overlays/toasts'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { familyHome, homes } from './homes'
import { personToken } from './personToken'
import { SignIn, type SignInValues } from './SignIn'
import { SignInFrame } from './SignInFrame'

const useStyles = themed(theme => ({
  divider: { flexDirection: 'row', alignItems: 'center', gap: theme.space(3), marginVertical: theme.space(4) },
  line: { flex: 1, height: 1, backgroundColor: theme.color('black12') },
}))

/** Where everybody signs in with e-mail address and password; pickup persons go on to their PIN from here. */
export default function SignInScreen() {
  const router = useExtendedRouter()
  const styles = useStyles()
  const captcha = useRef<RecaptchaHandle>(null)
  const [signIn] = useUserSignInMutation()
  const attempt = useRef<ReturnType<typeof signIn>>(null)
  // Whoever leaves the page has given it up: a late answer would bring their account to the screen of the next person.
  useEffect(() => () => attempt.current?.abort(), [])
  // Staff and the kiosk don't come with a phone.
  const isPhone = useSmMediaQuery()
  const loadHomes = usePagesAhead(isPhone ? [familyHome] : Object.values(homes))

  async function submit(user: SignInValues, form: FormApi<SignInValues>) {
    void loadHomes()
    const recaptcha_token = await personToken(captcha.current)
    // The captcha goes with the page. Whoever types on may be the next person, and has given it up, too.
    if (!recaptcha_token || !captcha.current || form.getState().values !== user) return undefined
    const request = signIn({ user, recaptcha_token })
    attempt.current = request
    const stop = form.subscribe(({ values }) => values !== user && request.abort(), { values: true })
    const outcome = await request
    stop()
    // Neither a password mistyped before nor what somebody else has done matters to whoever is in now.
    if (isDone(outcome)) toasts.closeOutcomes()
    return outcome
  }

  return (
    <SignInFrame>
      <PageTitle>BTN_SIGN_IN</PageTitle>
      <SignIn onSave={submit} onSaved={(_, form) => form.restart()} />
      <Recaptcha ref={captcha} action="signIn" />
      <View style={styles.divider}>
        <View style={styles.line} />
        <UIText size={12} color="black60">
          Or
        </UIText>
        <View style={styles.line} />
      </View>
      <LuButton variant="outline" onPress={() => router.push('/pin-login')}>
        Door Access with PIN
      </LuButton>
    </SignInFrame>
  )
}
