import { Redirect, useGlobalSearchParams } from 'expo-router'
import { PageStack } from '@/shell/pages/PageStack'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'

/** The lounge of the staff, and what everybody may see of it. Families have theirs among the tabs. */
export default function LoungeLayout() {
  const { isLoading, isAuthenticated, isInternalUser, currentUser } = useUserAuthority()
  const params = useGlobalSearchParams()
  if (isLoading) return <Loader />
  // Whoever follows the link to a folder is asked to sign in there.
  const isForEverybody = !isAuthenticated && params.mode !== 'shares'
  if (!isInternalUser && !isForEverybody) return <Redirect href={{ pathname: '/my-lounge', params }} />
  // The next person to sign in finds no page as the last one left it.
  return <PageStack key={currentUser?._id} />
}
