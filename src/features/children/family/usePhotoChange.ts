import { type Student, useUpdateStudentProfileMutation } from '@/core/api/children'
import { useProfilePhotos } from '@/ui/people/useProfilePhotos'

/** Lets a parent choose a new photo of a child. */
export function usePhotoChange(child: Student | undefined) {
  const [updateStudentProfile] = useUpdateStudentProfileMutation()
  return useProfilePhotos(child?.basic_profile, basic_profile =>
    updateStudentProfile({ childId: child!._id, body: { child: { basic_profile } } }),
  )
}
