import { useLocalSearchParams } from 'expo-router'
import { ScrollView, View } from 'react-native'
import { useStudentQuery } from '@/core/api/children'
import { UserRole } from '@/core/enums/users'
import { translate } from '@/core/texts/translate'
import { fullName } from '@/core/utils/fullName'
import { MoreInfoSvg } from '@/illustrations/MoreInfoSvg'
import { ErrorPanel } from '@/shell/ErrorPanel'
import { PageTitle } from '@/shell/PageTitle'
import { useUserAuthority } from '@/shell/useUserAuthority'
import { Loader } from '@/ui/Loader'
import { ProfilePhoto } from '@/ui/ProfilePhoto'
import { useLgMediaQuery } from '@/ui/responsive'
import { UIText } from '@/ui/UIText'
import { ChildGeneralInfo } from './ChildGeneralInfo'
import { ChildGeneralInfoLarge } from './ChildGeneralInfoLarge'
import { mayEditProfile } from './childTexts'
import { EditStudentPickerScreen, EditStudentProfileScreen } from './editors'
import { usePhotoChange } from './usePhotoChange'

/** Who a child is and who may collect it. Parents edit both in place of reading them. */
export default function ChildGeneral() {
  const { childId, mode } = useLocalSearchParams<{ childId: string; mode?: string }>()
  const { currentData: child, isError, refetch } = useStudentQuery({ childId })
  const isParent = useUserAuthority().userMatchesRole(UserRole.PARENT)
  const isLarge = useLgMediaQuery()
  const { changePhoto, sheet } = usePhotoChange(child)

  if (!child) return isError ? <ErrorPanel retry={refetch} /> : <Loader />

  const changeAvatar = isParent ? () => changePhoto('avatar') : undefined

  return (
    <ScrollView contentContainerStyle={{ flexGrow: 1, gap: 12, padding: 16 }} keyboardShouldPersistTaps="handled">
      <PageTitle>{`${fullName(child.basic_profile)}, ${translate('LABEL_BASIC_INFORMATION')}`}</PageTitle>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        <MoreInfoSvg />
        <UIText color="black60" numberOfLines={2} style={{ flex: 1 }}>
          {translate('HINT_GENERAL')}
        </UIText>
      </View>
      {isParent && mode === 'edit-picker' ? (
        <EditStudentPickerScreen />
      ) : isParent && mode === 'edit-profile' && mayEditProfile(child) ? (
        <>
          <View style={{ alignItems: 'center' }}>
            <ProfilePhoto profile={child.basic_profile} size="lg" onChange={changeAvatar} />
          </View>
          <EditStudentProfileScreen />
        </>
      ) : isLarge ? (
        <ChildGeneralInfoLarge child={child} />
      ) : (
        <ChildGeneralInfo child={child} changeAvatar={changeAvatar} />
      )}
      {sheet}
    </ScrollView>
  )
}
