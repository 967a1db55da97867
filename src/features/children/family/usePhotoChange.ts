import { childrenApi, type Student, useUpdateStudentProfileMutation } from '@/core/api/children'
import { useReadNow } from '@/core/api/useReadNow'
import { useProfilePhotos } from '@/ui/people/useProfilePhotos'

/** Lets a parent choose a new photo of a child. */
export function usePhotoChange(child: Student | undefined) {
  const readChild = useReadNow(childrenApi.endpoints.student)
  const [updateStudentProfile] = useUpdateStudentProfileMutation()
  const childId = child?._id ?? ''
  return useProfilePhotos(child?.basic_profile, {
    read: async () => (await readChild({ childId }))?.basic_profile,
    save: basic_profile => updateStudentProfile({ childId, body: { child: { basic_profile } } }),
  })
}
