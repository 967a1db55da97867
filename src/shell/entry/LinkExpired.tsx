import { PageTitle } from '@/shell/router/PageTitle'
import { useSignOut } from '@/shell/session/useSignOut'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { SignedOutPage } from './SignInFrame'

/** Says that a mailed link no longer serves, and leads to the sign-in. */
export function LinkExpired() {
  const signOut = useSignOut()
  return (
    <SignedOutPage>
      <PageTitle>Link expired</PageTitle>
      <UIText
        text="HINT_LINK_EXPIRED"
        heading={1}
        size={24}
        weight="semiBold"
        align="center"
        style={{ maxWidth: 640 }}
      />
      <UIText text="HINT_GO_HOME" size={16} color="black60" align="center" />
      <LuButton variant="outline" onPress={signOut}>
        BTN_GO_HOME
      </LuButton>
    </SignedOutPage>
  )
}
