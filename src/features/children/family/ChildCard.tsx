import { memo } from 'react'
import { View } from 'react-native'
import type { Student } from '@/core/api/children'
import { fullName } from '@/core/utils/fullName'
import { CoverPhoto } from '@/illustrations/CoverPhoto'
import { AppLink } from '@/shell/router/AppLink'
import { UIText } from '@/ui/basics/UIText'
import { HealthBadge } from '@/ui/people/HealthBadge'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { RoomGroup } from '@/ui/people/RoomGroup'
import { themed } from '@/ui/theme/theme'
import { stageAndAge } from './childTexts'

const useStyles = themed(theme => ({
  card: {
    height: '100%',
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
  },
  // The ring of the focus is drawn around it.
  link: { position: 'absolute', inset: 0, borderRadius: theme.radius.md },
  banner: {
    height: 56,
    overflow: 'hidden',
    borderTopLeftRadius: theme.radius.md,
    borderTopRightRadius: theme.radius.md,
  },
  about: { gap: theme.space(1), padding: theme.space(3), paddingTop: theme.space(2) },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2), minHeight: 36 },
  avatar: { marginTop: -44, marginLeft: 'auto' },
  // Presses pass through to the link below.
  silent: { pointerEvents: 'none' },
  lively: { pointerEvents: 'box-none' },
}))

/**
 * A child at a glance. The link lies under the whole card, and the badges above it, as none of them may hold the
 * others.
 */
export const ChildCard = memo(function ChildCard({ child, parentId }: { child: Student; parentId: string }) {
  const styles = useStyles()
  const { basic_profile: profile, rooms, health_profiles = [] } = child
  const name = fullName(profile)
  const concerns = health_profiles.filter(({ categories }) => categories)
  return (
    <View style={styles.card}>
      <AppLink href={`/my-child/${child._id}?parentId=${parentId}`} aria-label={name} style={styles.link} />
      <View style={[styles.banner, styles.silent]}>
        <CoverPhoto url={profile.cover_photo?.url} />
      </View>
      <View style={[styles.about, styles.lively]}>
        <View style={[styles.nameLine, styles.lively]}>
          <View style={[styles.silent, { flexShrink: 1 }]}>
            <UIText heading={2} size={16} weight="semiBold">
              {name}
            </UIText>
          </View>
          {concerns.length > 0 && (
            <HealthBadge childName={name} categories={concerns.flatMap(({ categories = [] }) => categories)} />
          )}
          <LuAvatar
            aria-hidden
            source={profile.avatar?.url}
            name={name}
            size={72}
            borderWidth={3}
            style={{ ...styles.avatar, ...styles.silent }}
          />
        </View>
        <View style={styles.silent}>
          <UIText size={12} color="black60">
            {stageAndAge(profile)}
          </UIText>
        </View>
        <RoomGroup rooms={rooms} />
      </View>
    </View>
  )
})
