import { useSegments } from 'expo-router'
import { PageTitle } from '@/shell/router/PageTitle'
import { useLeave } from '@/shell/session/useSignOut'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { Notice } from './Notice'

type NotBuiltYetProps = {
  name: string
  /** Stands within a page that has a title, and ways on, of its own. */
  isPart?: boolean
}

/** Holds the place of a screen that is still to come. */
export function NotBuiltYet({ name, isPart = false }: NotBuiltYetProps) {
  const leave = useLeave()
  const { isAuthenticated } = useUserAuthority()
  // There the bars lead on.
  const isFramed = (useSegments() as string[])[0] === '(app)'
  return (
    <>
      {!isPart && <PageTitle>{name}</PageTitle>}
      <Notice title={name} hint="This page isn’t built yet.">
        {isAuthenticated && !isPart && !isFramed && (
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
