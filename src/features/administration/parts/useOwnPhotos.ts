import { latestOf, useReadAnew } from '@/core/api/latestOf'
import { sessionApi } from '@/core/api/session'
import { useUpdateUserProfileMutation } from '@/core/api/users'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { useProfilePhotos } from '@/ui/people/useProfilePhotos'

/** Lets people choose new photos of themselves. */
export function useOwnPhotos() {
  const { currentUser, isInternalUser } = useUserAuthority()
  const readOneself = useReadAnew(sessionApi.endpoints.currentUser)
  const [updateUserProfile] = useUpdateUserProfileMutation()
  return useProfilePhotos(currentUser?.profile, {
    latest: () => latestOf(readOneself(), ({ profile }) => profile),
    save: profile_attributes => updateUserProfile({ userId: currentUser!._id, body: { user: { profile_attributes } } }),
    isForStaff: isInternalUser,
  })
}
