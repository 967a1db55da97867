import { ScrollView } from 'react-native'
import type { User } from '@/core/api/users'
import { UserRole } from '@/core/enums/users'
import { translate } from '@/core/texts/translate'
import { fullName } from '@/core/utils/fullName'
import { useOwnPhotos } from '@/features/administration/parts/useOwnPhotos'
import { ProfileHeader } from '@/shell/pages/ProfileHeader'
import { SectionCards } from '@/shell/pages/SectionCards'
import { PageTitle } from '@/shell/router/PageTitle'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { EmailAndRole } from '@/ui/people/EmailAndRole'
import { listSections } from './profileSections'

/** Who somebody is, and the ways on. Only the owner changes the photos. */
export function ParentProfileView({ user, isOwn }: { user: User; isOwn: boolean }) {
  const isSeenByParent = useUserAuthority().userMatchesRole(UserRole.PARENT)
  const { changePhoto, sheet } = useOwnPhotos()

  return (
    <ScrollView>
      <PageTitle>{fullName(user.profile) || translate('BTN_MY_PROFILE')}</PageTitle>
      <ProfileHeader compact profile={user.profile} changePhoto={isOwn ? changePhoto : undefined}>
        <EmailAndRole email={user.email} />
      </ProfileHeader>
      <SectionCards sections={listSections(user, isSeenByParent)} />
      {sheet}
    </ScrollView>
  )
}
