import { useUpdateUserProfileMutation } from '@/core/api/users'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { useProfilePhotos } from '@/ui/people/useProfilePhotos'

/** Lets people choose new photos of themselves. */
export function useOwnPhotos() {
  const { currentUser } = useUserAuthority()
  const [updateUserProfile] = useUpdateUserProfileMutation()
  return useProfilePhotos(currentUser?.profile, profile_attributes =>
    updateUserProfile({ userId: currentUser!._id, body: { user: { profile_attributes } } }),
  )
}
