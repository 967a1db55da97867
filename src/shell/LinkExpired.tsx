import { translate } from '@/core/texts/translate'
import { LuButton } from '@/ui/LuButton'
import { UIText } from '@/ui/UIText'
import { PageTitle } from './PageTitle'
import { SignedOutPage } from './SignInFrame'
import { useLeave } from './useSignOut'

/** Says that a mailed link no longer serves, and leads to the sign-in. */
export function LinkExpired() {
  const leave = useLeave()
  return (
    <SignedOutPage>
      <PageTitle>Link expired</PageTitle>
      <UIText heading={1} size={24} weight="semiBold" align="center" style={{ maxWidth: 640 }}>
        {translate('HINT_LINK_EXPIRED')}
      </UIText>
      <UIText size={16} color="black60" align="center">
        {translate('HINT_GO_HOME')}
      </UIText>
      <LuButton variant="outline" onPress={leave}>
        {translate('BTN_GO_HOME')}
      </LuButton>
    </SignedOutPage>
  )
}
