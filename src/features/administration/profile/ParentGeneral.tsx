import { useLocalSearchParams, useNavigation, usePathname } from 'expo-router'
import pen from 'lucide/dist/esm/icons/square-pen.mjs'
import person from 'lucide/dist/esm/icons/user.mjs'
import { useRef } from 'react'
import { useUpdateUserProfileMutation } from '@/core/api/users'
import { personRights } from '@/features/administration/parts/personRights'
import { useOwnPhotos } from '@/features/administration/parts/useOwnPhotos'
import { useShownUser } from '@/features/administration/parts/useShownUser'
import { MoreInfoSvg } from '@/illustrations/MoreInfoSvg'
import { InformationPanel } from '@/shell/pages/InformationPanel'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { ProfilePage } from '@/shell/pages/ProfilePage'
import { AppLink } from '@/shell/router/AppLink'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuIcon } from '@/ui/basics/LuIcon'
import { takeFocus } from '@/ui/basics/takeFocus'
import { UIText } from '@/ui/basics/UIText'
import { OwnDetailsContext } from '@/ui/fields/ownDetails'
import { NamedPhoto } from '@/ui/people/NamedPhoto'
import { EditParentInfo } from './EditParentInfo'
import { ParentGeneralInfo } from './ParentGeneralInfo'

/** What the school knows about a parent or a pickup person, and the form that changes it. */
export default function ParentGeneral() {
  const { userId, mode } = useLocalSearchParams<{ userId: string; mode?: string }>()
  const path = usePathname()
  const router = useExtendedRouter()
  const navigation = useNavigation()
  const { user, isOwn, read } = useShownUser(userId)
  const authority = useUserAuthority()
  const [updateUserProfile] = useUpdateUserProfileMutation()
  const { changePhoto, sheet } = useOwnPhotos()
  const hasEdited = useRef(false)

  if (!user) return <MissingAnswers reads={[read]} />

  const { mayEdit } = personRights(authority, user)
  const isEditing = mayEdit && mode === 'edit-profile'
  if (isEditing) hasEdited.current = true

  return (
    <ProfilePage title="LABEL_GENERAL" hint="HINT_GENERAL_PARENT" picture={<MoreInfoSvg />} maxWidth={880}>
      <InformationPanel
        icon={person}
        title="LABEL_BASIC_INFO"
        header={
          <NamedPhoto profile={user.profile} onChange={isOwn ? () => changePhoto('avatar') : undefined}>
            {mayEdit && !isEditing && (
              <AppLink
                ref={hasEdited.current ? takeFocus : undefined}
                href={`${path}?mode=edit-profile`}
                style={{ flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 }}
              >
                <LuIcon name={pen} size={18} color="primary.700" />
                <UIText text="LABEL_EDIT" weight="semiBold" color="primary.700" />
              </AppLink>
            )}
          </NamedPhoto>
        }
      >
        {isEditing ? (
          <OwnDetailsContext value={isOwn}>
            <EditParentInfo
              parentProfile={user.profile}
              keptAs={`profile of ${userId}`}
              onSave={profile_attributes =>
                updateUserProfile({ userId, body: { user: { ...user, profile_attributes } } })
              }
              refetch={read.refetch}
              onSaved={() => navigation.isFocused() && router.push(path)}
              onCancel={() => router.push(path)}
            />
          </OwnDetailsContext>
        ) : (
          <ParentGeneralInfo user={user} />
        )}
      </InformationPanel>
      {sheet}
    </ProfilePage>
  )
}
