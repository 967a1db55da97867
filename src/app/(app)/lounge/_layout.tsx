import { Redirect, useGlobalSearchParams } from 'expo-router'
import { AuthorityGuard } from '@/shell/pages/AuthorityGuard'
import { PageStack } from '@/shell/pages/PageStack'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'

/** The lounge of the staff, and what everybody may see of it. Families have theirs among the tabs. */
export default function LoungeLayout() {
  const { isLoading, isAuthenticated, isInternalUser } = useUserAuthority()
  const params = useGlobalSearchParams()
  if (isLoading) return <Loader />
  // Whoever follows the link to a folder is asked to sign in, and comes back to it: only then is it known to which lounge.
  if (!isAuthenticated && params.mode === 'shares') return <AuthorityGuard authenticated>{null}</AuthorityGuard>
  if (isAuthenticated && !isInternalUser) return <Redirect href={{ pathname: '/my-lounge', params }} />
  return <PageStack />
}
