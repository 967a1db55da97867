import { useLocalSearchParams } from 'expo-router'
import { fullName } from '@/core/utils/fullName'
import { useOwnPhotos } from '@/features/administration/parts/useOwnPhotos'
import { useShownUser } from '@/features/administration/parts/useShownUser'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { ProfileHeader } from '@/shell/pages/ProfileHeader'
import { PageTitle } from '@/shell/router/PageTitle'
import { useKeptPlace } from '@/shell/router/useKeptPlace'
import { PageScroll } from '@/ui/basics/PageScroll'
import { EmailAndRole } from '@/ui/people/EmailAndRole'
import { ProfileInformationTab } from './ProfileInformationTab'

/** Everything that the staff know about one person, or about themselves. */
export default function ProfileScreen() {
  const { userId } = useLocalSearchParams<{ userId: string }>()
  const place = useKeptPlace()
  const { user, isOwn, read } = useShownUser(userId)
  const { changePhoto, sheet } = useOwnPhotos()

  if (!user) return <MissingAnswers reads={[read]} />

  return (
    <PageScroll {...place}>
      <PageTitle>{fullName(user.profile)}</PageTitle>
      <ProfileHeader profile={user.profile} changePhoto={isOwn ? changePhoto : undefined}>
        <EmailAndRole email={user.email} roleName={user.role.name} />
      </ProfileHeader>
      <ProfileInformationTab user={user} refetch={read.refetch} />
      {sheet}
    </PageScroll>
  )
}
