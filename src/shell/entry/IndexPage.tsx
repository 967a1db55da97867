import { Redirect, useLocalSearchParams } from 'expo-router'
import { lazyScreen } from '@/shell/pages/lazyScreen'
import { Notice } from '@/shell/pages/Notice'
import { inAppPath } from '@/shell/router/inAppPath'
import { isOfAnother, isOfVisitor } from '@/shell/router/ownPages'
import { PageTitle } from '@/shell/router/PageTitle'
import { useSignOut } from '@/shell/session/useSignOut'
import { useAuthorityRequests, useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'
import { LuButton } from '@/ui/basics/LuButton'
import { homes } from './homes'

const StaffStart = lazyScreen(() => import('./StaffStart'))

/**
 * Sends everybody to the home of their role, staff to a page that lets them in, and who isn't signed in to the sign-in
 * page. Whoever has signed in for the sake of a page, as after a link to an album, goes on to that one, unless somebody
 * else had it open: `next` is its address.
 */
export function IndexPage() {
  const { isAuthenticated, isLoading, currentUser, isInternalUser } = useUserAuthority()
  const { refetch } = useAuthorityRequests()
  const { next } = useLocalSearchParams<{ next?: string }>()
  const home = currentUser && homes[currentUser.role.name]
  const wanted = home && (isOfVisitor() || !isOfAnother(currentUser._id)) && inAppPath(next)
  if (home && isInternalUser && !wanted) return <StaffStart home={home} />
  if (home) return <Redirect href={wanted || home} />
  if (isLoading) return <Loader />
  if (!isAuthenticated) return <Redirect href={{ pathname: '/sign-in', params: { next } }} />
  return <NoHome isUserKnown={currentUser !== undefined} retry={refetch} />
}

/** A signed-in person whom no page is meant for, or about whom the school doesn't answer, comes to rest here. */
function NoHome({ isUserKnown, retry }: { isUserKnown: boolean; retry: () => unknown }) {
  const signOut = useSignOut()
  const title = isUserKnown ? 'Your account isn’t set up for the app yet' : 'We couldn’t load your account'
  return (
    <>
      <PageTitle>{title}</PageTitle>
      <Notice
        title={title}
        hint={
          isUserKnown
            ? 'You are signed in as a guest of the school. Please ask the school’s office to give you access.'
            : 'Please try again in a moment, or sign out and sign in again.'
        }
      >
        <LuButton onPress={retry}>BTN_TRY_AGAIN</LuButton>
        <LuButton variant="outline" onPress={signOut}>
          BTN_SIGN_OUT
        </LuButton>
      </Notice>
    </>
  )
}
