import type { RequestFailure } from '@/core/api/isRefused'
import { useAuthenticatedStatusQuery } from '@/core/api/session'
import { useManifestQuery } from '@/core/api/tenant'
import { isUnanswered } from '@/core/api/unanswered'
import { Notice } from '@/shell/pages/Notice'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { SignInAnew } from './SigningOut'

/** Stands in place of the screens while the school can't say who it is or who is signed in. */
export function SchoolUnreachable() {
  const manifest = useManifestQuery()
  const status = useAuthenticatedStatusQuery()
  // Who is signing out waits for a line: a session that was only forgotten here would stay open at the school.
  const isWaiting = useUserAuthority().isLeaving && isUnanswered(status.error as RequestFailure | undefined)

  return (
    <Notice title="We can’t reach the school right now" hint="Please check your connection and try again in a moment.">
      <LuButton onPress={() => Promise.all([!manifest.data && manifest.refetch(), status.error && status.refetch()])}>
        BTN_TRY_AGAIN
      </LuButton>
      {status.error && !isWaiting && <SignInAnew />}
    </Notice>
  )
}
