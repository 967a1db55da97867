import { useLocalSearchParams } from 'expo-router'
import { useStudentQuery } from '@/core/api/children'
import { readOnReturn } from '@/core/api/lists'
import { UserRole } from '@/core/enums/users'
import { EditStudentPickerScreen, EditStudentProfileScreen } from '@/features/children/editors/editors'
import { MoreInfoSvg } from '@/illustrations/MoreInfoSvg'
import { MissingAnswers, recordOf } from '@/shell/pages/MissingAnswers'
import { ProfilePage } from '@/shell/pages/ProfilePage'
import { titleOf } from '@/shell/pages/titleOf'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { NamedPhoto } from '@/ui/people/NamedPhoto'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { ChildGeneralInfo } from './ChildGeneralInfo'
import { ChildGeneralInfoLarge } from './ChildGeneralInfoLarge'
import { mayEditProfile } from './childTexts'
import { usePhotoChange } from './usePhotoChange'

/** Who a child is and who may collect it. Parents edit both in place of reading them. */
export default function ChildGeneral() {
  const { childId, mode } = useLocalSearchParams<{ childId: string; mode?: string }>()
  const read = useStudentQuery({ childId }, readOnReturn)
  const child = recordOf(read)
  const isParent = useUserAuthority().userMatchesRole(UserRole.PARENT)
  const isLarge = useLgMediaQuery()
  const { changePhoto, sheet } = usePhotoChange(child)

  if (!child) return <MissingAnswers reads={[read]} />

  const changeAvatar = isParent ? () => changePhoto('avatar') : undefined

  return (
    <ProfilePage
      title={titleOf(child, 'LABEL_BASIC_INFORMATION')}
      hint="HINT_GENERAL"
      picture={<MoreInfoSvg />}
      maxWidth={1200}
    >
      {isParent && mode === 'edit-picker' ? (
        <EditStudentPickerScreen />
      ) : isParent && mode === 'edit-profile' && mayEditProfile(child) ? (
        <>
          <NamedPhoto profile={child.basic_profile} onChange={changeAvatar} />
          <EditStudentProfileScreen />
        </>
      ) : isLarge ? (
        <ChildGeneralInfoLarge child={child} />
      ) : (
        <ChildGeneralInfo child={child} changeAvatar={changeAvatar} />
      )}
      {sheet}
    </ProfilePage>
  )
}
