import { childrenApi, type Student, useUpdateStudentProfileMutation } from '@/core/api/children'
import { latestOf, useReadAnew } from '@/core/api/latestOf'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { useProfilePhotos } from '@/ui/people/useProfilePhotos'

/** Lets a parent choose a new photo of a child. */
export function usePhotoChange(child: Student | undefined) {
  const readChild = useReadAnew(childrenApi.endpoints.student)
  const [updateStudentProfile] = useUpdateStudentProfileMutation()
  const childId = child?._id ?? ''
  return useProfilePhotos(child?.basic_profile, {
    latest: () => latestOf(readChild({ childId }), ({ basic_profile }) => basic_profile),
    save: basic_profile => updateStudentProfile({ childId, body: { child: { basic_profile } } }),
    isForStaff: useUserAuthority().isInternalUser,
  })
}
