import { translate } from '@/core/texts/translate'
import { LuButton } from '@/ui/LuButton'
import { Notice } from './Notice'
import { PageTitle } from './PageTitle'
import { useLeave } from './useSignOut'
import { useUserAuthority } from './useUserAuthority'

/** Holds the place of a screen that is still to come. */
export function NotBuiltYet({ name }: { name: string }) {
  const leave = useLeave()
  const { isAuthenticated } = useUserAuthority()
  return (
    <>
      <PageTitle>{name}</PageTitle>
      <Notice title={name} hint="This page isn’t built yet.">
        {isAuthenticated && (
          <LuButton variant="outline" onPress={leave}>
            {translate('BTN_SIGN_OUT')}
          </LuButton>
        )}
      </Notice>
    </>
  )
}
