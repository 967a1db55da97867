import camera from 'lucide/dist/esm/icons/camera.mjs'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { fullName } from '@/core/utils/fullName'
import { CoverPhoto } from '@/illustrations/CoverPhoto'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { ImgViewer } from '@/ui/people/ImgViewer'
import { type PortrayedProfile, ProfilePhoto } from '@/ui/people/ProfilePhoto'
import type { ChangePhoto } from '@/ui/people/useProfilePhotos'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'

type ProfileHeaderProps = {
  profile: PortrayedProfile
  /** Adds the cameras. */
  changePhoto?: ChangePhoto
  /** A phone, too, shows the texts beside the photo: for those that are short. */
  compact?: boolean
  /** Under the name. */
  children: ReactNode
  /** What can be done here, at the right end. */
  action?: ReactNode
}

const useStyles = themed(theme => ({
  header: { backgroundColor: theme.color('white'), ...theme.shadow(1) },
  coverButton: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    width: 36,
    height: 36,
    alignItems: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('white'),
  },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: theme.space(3),
    padding: theme.space(4),
    paddingTop: theme.space(2),
  },
  who: { flex: 1, gap: theme.space(2) },
  beside: { flexDirection: 'row', flexWrap: 'wrap', columnGap: theme.space(4) },
  // No wider than itself: beside it lies the button of the cover photo.
  photo: { alignSelf: 'flex-start', marginTop: -58 },
  texts: { gap: theme.space(1) },
  // Large letters need the whole width: the texts then go under the photo.
  textsBeside: { flexGrow: 1, flexShrink: 1, flexBasis: 160 },
}))

/** The head of a profile: who it is, between a cover photo and the ways on. */
export function ProfileHeader({ profile, changePhoto, compact = false, children, action }: ProfileHeaderProps) {
  const styles = useStyles()
  const isLarge = useLgMediaQuery()
  const isBeside = isLarge || compact
  const name = fullName(profile)
  const cover = profile.cover_photo?.url
  return (
    <View style={styles.header}>
      <View>
        <ImgViewer type="cover" url={cover} alt={`cover photo of ${name}`}>
          <View style={{ height: isLarge ? 200 : 120 }}>
            <CoverPhoto url={cover} />
          </View>
        </ImgViewer>
        {changePhoto && (
          <LuTouchableOpacity
            aria-label={`Change cover photo of ${name}`}
            onPress={() => changePhoto('cover_photo')}
            style={styles.coverButton}
          >
            <LuIcon name={camera} size={18} color="primary.700" />
          </LuTouchableOpacity>
        )}
      </View>
      <View style={styles.row}>
        <View style={[styles.who, isBeside && styles.beside]}>
          <View style={styles.photo}>
            <ProfilePhoto profile={profile} size="xl" onChange={changePhoto && (() => changePhoto('avatar'))} />
          </View>
          <View style={[styles.texts, isBeside && styles.textsBeside]}>
            <UIText heading={1} size={isLarge ? 24 : 18} weight="semiBold">
              {name}
            </UIText>
            {children}
          </View>
        </View>
        {action}
      </View>
    </View>
  )
}
