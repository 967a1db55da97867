import { useUpdateUserProfileMutation } from '@/core/api/users'
import { useUserAuthority } from '@/shell/useUserAuthority'
import { useProfilePhotos } from '@/ui/useProfilePhotos'

/** Lets people choose new photos of themselves. */
export function useOwnPhotos() {
  const { currentUser } = useUserAuthority()
  const [updateUserProfile] = useUpdateUserProfileMutation()
  return useProfilePhotos(currentUser?.profile, profile_attributes =>
    updateUserProfile({ userId: currentUser!._id, body: { user: { profile_attributes } } }),
  )
}
