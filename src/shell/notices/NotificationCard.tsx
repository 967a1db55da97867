import { Pressable, View } from 'react-native'
import type { Notification } from '@/core/api/notifications'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { isLit } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { themed, useTheme } from '@/ui/theme/theme'
import { moduleBasedIcons } from './notificationModules'

const useStyles = themed(theme => ({
  card: {
    flexDirection: 'row',
    gap: theme.space(3),
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(3),
    borderBottomWidth: 1,
    borderColor: theme.color('gray.300'),
    outlineOffset: -2,
  },
  module: {
    position: 'absolute',
    right: -6,
    bottom: -6,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: theme.color('white'),
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('primary.600'),
  },
  age: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2) },
  dot: { width: 6, height: 6, borderRadius: theme.radius.full, backgroundColor: theme.color('black20') },
}))

/** One notice: who did something, in which part of the school, and when. */
export function NotificationCard({ notification, onPress }: { notification: Notification; onPress: () => void }) {
  const theme = useTheme()
  const styles = useStyles()
  const { data: manifest } = useManifestQuery()
  const { actor, body, read, created_at, meta } = notification
  const icon = moduleBasedIcons[meta.module as keyof typeof moduleBasedIcons]
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={state => [
        styles.card,
        { backgroundColor: theme.color(isLit(state) ? 'primary.50' : read ? 'white' : 'primary24') },
      ]}
    >
      <View>
        <LuAvatar source={actor.avatar?.url ?? urlByName(manifest?.icons, 'noti-logo')} size="sm" name={actor.name} />
        <View style={styles.module}>{icon && <LuIcon name={icon} size={12} color="white" />}</View>
      </View>
      {!read && <View role="img" aria-label={translate('LABEL_UNREAD')} />}
      <View style={{ flex: 1, gap: 2 }}>
        <UIText size={12} weight={read ? 'regular' : 'semiBold'}>
          {body}
        </UIText>
        <View style={styles.age}>
          <UIText size={10} color="black60">
            {DateUtils.fromNow(created_at, false)}
          </UIText>
          <View style={styles.dot} />
          <UIText size={10} color="black60">
            {meta.module}
          </UIText>
        </View>
      </View>
    </Pressable>
  )
}
