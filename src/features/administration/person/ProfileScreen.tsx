import { useLocalSearchParams } from 'expo-router'
import { fullName } from '@/core/utils/fullName'
import { useOwnPhotos } from '@/features/administration/parts/useOwnPhotos'
import { useShownUser } from '@/features/administration/parts/useShownUser'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { ProfileHeader } from '@/shell/pages/ProfileHeader'
import { PageTitle } from '@/shell/router/PageTitle'
import { useKeptPlace } from '@/shell/router/useKeptPlace'
import { Loader } from '@/ui/basics/Loader'
import { PageScroll } from '@/ui/basics/PageScroll'
import { EmailAndRole } from '@/ui/people/EmailAndRole'
import { ProfileInformationTab } from './ProfileInformationTab'

/** Everything that the staff know about one person, or about themselves. */
export default function ProfileScreen() {
  const { userId } = useLocalSearchParams<{ userId: string }>()
  const place = useKeptPlace()
  const { user, isOwn, isError, refetch } = useShownUser(userId)
  const { changePhoto, sheet } = useOwnPhotos()

  if (!user) return isError ? <ErrorPanel retry={refetch} /> : <Loader />

  return (
    <PageScroll {...place}>
      <PageTitle>{fullName(user.profile)}</PageTitle>
      <ProfileHeader profile={user.profile} changePhoto={isOwn ? changePhoto : undefined}>
        <EmailAndRole email={user.email} roleName={user.role.name} />
      </ProfileHeader>
      <ProfileInformationTab user={user} refetch={refetch} />
      {sheet}
    </PageScroll>
  )
}
