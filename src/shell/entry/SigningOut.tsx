import { ActivityIndicator } from 'react-native'
import { sessionApi, useDropSessionMutation } from '@/core/api/session'
import { Notice } from '@/shell/pages/Notice'
import { LuButton } from '@/ui/basics/LuButton'

/** Stands in place of the screens from “Log out” until the school has answered. */
export function SigningOut() {
  const isFailing = sessionApi.endpoints.leaving.useQueryState().data === 'failing'
  return (
    <Notice
      title="Signing out …"
      hint="With a weak connection this takes a moment. It goes on by itself, and nothing of yours shows meanwhile."
    >
      <ActivityIndicator aria-label="Loading" />
      {isFailing && <SignInAnew />}
    </Notice>
  )
}

/** The way out for whoever has a session that the school may never again make sense of. */
export function SignInAnew() {
  const [dropSession] = useDropSessionMutation()
  return (
    <LuButton variant="outline" onPress={() => dropSession()}>
      Sign In Anew
    </LuButton>
  )
}
