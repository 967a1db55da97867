import { sessionApi } from '@/core/api/session'
import { useReadNow } from '@/core/api/useReadNow'
import { useUpdateUserProfileMutation } from '@/core/api/users'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { useProfilePhotos } from '@/ui/people/useProfilePhotos'

/** Lets people choose new photos of themselves. */
export function useOwnPhotos() {
  const { currentUser } = useUserAuthority()
  const readOneself = useReadNow(sessionApi.endpoints.currentUser)
  const [updateUserProfile] = useUpdateUserProfileMutation()
  return useProfilePhotos(currentUser?.profile, {
    read: async () => (await readOneself())?.profile,
    save: profile_attributes => updateUserProfile({ userId: currentUser!._id, body: { user: { profile_attributes } } }),
  })
}
