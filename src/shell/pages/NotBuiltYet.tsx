import { useSegments } from 'expo-router'
import { PageTitle } from '@/shell/router/PageTitle'
import { useLeave } from '@/shell/session/useSignOut'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { Notice } from './Notice'

/** Holds the place of a screen that is still to come. */
function NotBuiltYet({ name }: { name: string }) {
  const leave = useLeave()
  const { isAuthenticated } = useUserAuthority()
  // There the bars lead on.
  const isFramed = (useSegments() as string[])[0] === '(app)'
  return (
    <>
      <PageTitle>{name}</PageTitle>
      <Notice title={name} hint="This page isn’t built yet.">
        {isAuthenticated && !isFramed && (
          <LuButton variant="outline" onPress={leave}>
            BTN_SIGN_OUT
          </LuButton>
        )}
      </Notice>
    </>
  )
}

/** A page that is still to come. */
export const toCome = (name: string) => () => <NotBuiltYet name={name} />
