import { useEffect, useRef, useState } from 'react'
import { isDone, type WriteOutcome } from '@/core/api/isRefused'
import { keepOnTheWay } from '@/ui/entries/sending'
import { MediaUploadNativeApp } from '@/ui/files/MediaUploadNativeApp'
import { type UploadSuccess, useUploadFiles } from '@/ui/files/useUploadFiles'
import { showResultToast } from '@/ui/overlays/toasts'
import type { PortrayedProfile } from './ProfilePhoto'

export type ChangePhoto = (photo: 'avatar' | 'cover_photo') => void

type ProfileWrite<Profile> = {
  /** The profile as the school has it now; nothing when it can't be read. */
  latest: () => Promise<Profile | undefined>
  save: (profile: Profile) => PromiseLike<WriteOutcome>
  /** Staff have their photos among the files of a computer, and aren't asked where. */
  isForStaff: boolean
}

/**
 * Lets people choose a new photo for a profile, which travels whole. `sheet` asks where the photo comes from, and is to
 * be placed in the page.
 */
export function useProfilePhotos<Profile extends PortrayedProfile>(
  profile: Profile | undefined,
  { latest, save, isForStaff }: ProfileWrite<Profile>,
) {
  const [photo, setPhoto] = useState<Parameters<ChangePhoto>[0]>('avatar')
  const known = useRef(profile)
  useEffect(() => {
    known.current = profile
  }, [profile])
  const lastSave = useRef<Promise<unknown>>(Promise.resolve())

  /** Each photo waits for the one before and takes it along, with whatever else was changed while it was on its way. */
  function put(picture: Partial<Profile>) {
    lastSave.current = lastSave.current.then(async () => {
      const profile = (await latest()) ?? known.current
      if (!profile) return
      const changed = { ...profile, ...picture }
      if (isDone(await save(changed))) known.current = changed
    })
    void keepOnTheWay(lastSave.current)
  }

  const keepAs =
    (which: typeof photo): UploadSuccess =>
    ([upload]) =>
      upload && put({ [which]: upload } as Partial<Profile>)
  const onError = () => showResultToast('error', 'This file can’t be shown as a photo. Please choose another one.')

  const { uploadFiles } = useUploadFiles()
  const { handleMediaUploadOption, MediaUpload } = MediaUploadNativeApp({
    onSuccess: keepAs(photo),
    photosOnly: true,
    onError,
  })

  const changePhoto: ChangePhoto = which => {
    if (isForStaff) return void uploadFiles(keepAs(which), { type: 'image/*' }, onError)
    setPhoto(which)
    handleMediaUploadOption()
  }
  return { changePhoto, sheet: MediaUpload }
}
