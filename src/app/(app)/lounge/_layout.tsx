import { Redirect, Slot, useGlobalSearchParams } from 'expo-router'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'

/** The lounge of the staff. Everyone else has theirs among the tabs, and is asked to sign in there. */
export default function LoungeLayout() {
  const { isLoading, isInternalUser } = useUserAuthority()
  const params = useGlobalSearchParams()
  if (isLoading) return <Loader />
  if (!isInternalUser) return <Redirect href={{ pathname: '/my-lounge', params }} />
  return (
    <AuthorityGuard roleType="internal">
      <Slot />
    </AuthorityGuard>
  )
}
