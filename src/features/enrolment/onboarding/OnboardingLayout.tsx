import { Slot } from 'expo-router'
import { type ReactNode, useRef, useState } from 'react'
import { View } from 'react-native'
import { useManifestQuery } from '@/core/api/tenant'
import { captchaToken, type RecaptchaHandle } from '@/core/services/captcha'
import { Recaptcha } from '@/core/services/Recaptcha'
import { VisitorTokens } from '@/core/services/visitorTokens'
import { StringUtils } from '@/core/utils/StringUtils'
import { TopBar } from '@/shell/frame/TopBar'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { useAuthorityRequests, useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'

/** Where families enrol their children, with an account or without. */
export default function OnboardingLayout() {
  const { data: manifest } = useManifestQuery()
  return (
    <View style={{ flex: 1 }}>
      <TopBar title={StringUtils.capitalizeFirstLetter(manifest?.name ?? '')} />
      <Visitors>
        <Slot />
      </Visitors>
    </View>
  )
}

/** Everybody has a draft of their own: the pages wait until it is known who is there, and begin anew with the next one. */
function Visitors({ children }: { children: ReactNode }) {
  const { isAuthenticated, currentUser, isLoading } = useUserAuthority()
  const { refetch } = useAuthorityRequests()
  if (isAuthenticated === false) return <WithTokens key="visitor">{children}</WithTokens>
  if (currentUser)
    return (
      <View key={currentUser._id} style={{ flex: 1 }}>
        {children}
      </View>
    )
  return isLoading ? <Loader /> : <ErrorPanel retry={refetch} />
}

/** Proves for each file that it comes from a person: nobody here has a session. */
function WithTokens({ children }: { children: ReactNode }) {
  const captcha = useRef<RecaptchaHandle>(null)
  // One after the other: a captcha answers nobody who asks while it is busy.
  const last = useRef<Promise<string | undefined>>(Promise.resolve(undefined))
  const [askForToken] = useState(() => () => {
    last.current = last.current.then(() => captchaToken(captcha.current))
    return last.current
  })
  return (
    <VisitorTokens value={askForToken}>
      <View style={{ flex: 1 }}>{children}</View>
      <Recaptcha ref={captcha} action="mailPasswordReset" />
    </VisitorTokens>
  )
}
