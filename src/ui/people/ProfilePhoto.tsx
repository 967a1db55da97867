import camera from 'lucide/dist/esm/icons/camera.mjs'
import { View } from 'react-native'
import type { Attachment } from '@/core/api/attachments'
import { fullName } from '@/core/utils/fullName'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { themed } from '@/ui/theme/theme'
import { ImgViewer } from './ImgViewer'
import { type AvatarSize, avatarWidth, LuAvatar } from './LuAvatar'

/** What a profile shows of a child or an adult at first sight. */
export type PortrayedProfile = {
  first_name: string
  last_name?: string
  avatar?: Attachment | null
  cover_photo?: Attachment | null
}

type ProfilePhotoProps = {
  profile: PortrayedProfile
  size: AvatarSize
  /** Adds the camera. */
  onChange?: () => void
}

const cameraWidth = 32

const useStyles = themed(theme => ({
  camera: {
    position: 'absolute',
    width: cameraWidth,
    height: cameraWidth,
    alignItems: 'center',
    borderWidth: 2,
    borderColor: theme.color('white'),
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('primary.700'),
  },
}))

/** Somebody's photo, which opens enlarged, and the button that replaces it for those who may. */
export function ProfilePhoto({ profile, size, onChange }: ProfilePhotoProps) {
  const styles = useStyles()
  const name = fullName(profile)
  // The camera is centred on the rim of the photo, halfway between its right and its lowest point.
  const inset = avatarWidth(size) * 0.146 - cameraWidth / 2
  return (
    <View style={{ alignSelf: 'flex-start' }}>
      <ImgViewer type="profile" url={profile.avatar?.url} alt={`photo of ${name}`}>
        <LuAvatar source={profile.avatar?.url} name={name} size={size} borderWidth={3} aria-label="profile img" />
      </ImgViewer>
      {onChange && (
        <LuTouchableOpacity
          aria-label={`Change photo of ${name}`}
          onPress={onChange}
          style={[styles.camera, { right: inset, bottom: inset }]}
        >
          <LuIcon name={camera} color="white" />
        </LuTouchableOpacity>
      )}
    </View>
  )
}
