import { useRef, useState } from 'react'
import { MediaUploadNativeApp } from '@/ui/files/MediaUploadNativeApp'
import { showResultToast } from '@/ui/overlays/toasts'
import type { PortrayedProfile } from './ProfilePhoto'

export type ChangePhoto = (photo: 'avatar' | 'cover_photo') => void

/**
 * Lets people choose a new photo for a profile, which `save` then receives whole. `sheet` asks where the photo comes
 * from, and is to be placed in the page.
 */
export function useProfilePhotos<Profile extends PortrayedProfile>(
  profile: Profile | undefined,
  save: (profile: Profile) => unknown,
) {
  const [photo, setPhoto] = useState<Parameters<ChangePhoto>[0]>('avatar')
  // The profile travels back as it stands when the upload has ended, not as it was when it began.
  const latest = useRef(profile)
  latest.current = profile

  const { handleMediaUploadOption, MediaUpload } = MediaUploadNativeApp({
    onSuccess([upload]) {
      if (upload && latest.current) save({ ...latest.current, [photo]: upload })
    },
    photosOnly: true,
    onError: () => showResultToast('error', 'This file can’t be shown as a photo. Please choose another one.'),
  })

  const changePhoto: ChangePhoto = which => {
    setPhoto(which)
    handleMediaUploadOption()
  }
  return { changePhoto, sheet: MediaUpload }
}
