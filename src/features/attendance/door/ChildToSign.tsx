import clock from 'lucide/dist/esm/icons/clock.mjs'
import { View } from 'react-native'
import type { Attendance } from '@/core/api/attendance'
import type { Student } from '@/core/api/children'
import { nameValue } from '@/core/texts/nameValue'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { DateUtils } from '@/core/utils/DateUtils'
import { fullName } from '@/core/utils/fullName'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { TruncatedMiddleText } from '@/ui/menus/TruncatedMiddleText'
import { type AvatarSize, LuAvatar } from '@/ui/people/LuAvatar'
import { RoomGroup } from '@/ui/people/RoomGroup'
import { themed } from '@/ui/theme/theme'

type ChildToSignProps = {
  child: Student
  /** The child's day; absent when nobody expects the child today. */
  record?: Attendance
  onOpenLog: (record: Attendance) => void
  avatarSize: AvatarSize
  /** A longer name loses its middle. */
  nameLength: number
}

const useStyles = themed(theme => ({
  // Beside the photo where there is room for a name, below it where a window is that narrow or its text that large.
  child: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.space(4) },
  about: { flexGrow: 1, flexShrink: 1, flexBasis: 140, gap: theme.space(1) },
  times: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: theme.space(1.5) },
}))

/** Whom a person brings or collects: the child, and when it is expected today. */
export function ChildToSign({ child, record, onOpenLog, avatarSize, nameLength }: ChildToSignProps) {
  const styles = useStyles()
  const { basic_profile: profile, rooms } = child
  const name = fullName(profile)
  const birth = profile.dob && `${DateUtils.formatLongDate(profile.dob)} (${DateUtils.formatToAge(profile.dob)})`
  const hasLog = !!record?.transactions?.length
  const times = DateUtils.formatTimeRange(record?.actual_sign_in_time, record?.actual_sign_out_time)
  return (
    <View style={styles.child}>
      <LuAvatar
        aria-hidden
        source={profile.avatar?.url}
        name={name}
        size={avatarSize}
        borderWidth={3}
        borderColor="black04"
      />
      <View style={styles.about}>
        <TruncatedMiddleText text={name} maxLength={nameLength} size={16} weight="bold" />
        <UIText size={12} color="black60">
          {ArrayUtils.joinTruthyStrings([nameValue(profile.stage), birth], ', ')}
        </UIText>
        <RoomGroup rooms={rooms} acronymLogoSize={24} />
        {record && (
          <LuTouchableOpacity
            aria-label={`${times}, sign-ins and sign-outs of ${name} today`}
            disabled={!hasLog}
            onPress={() => onOpenLog(record)}
            style={styles.times}
          >
            <LuIcon name={clock} size={12} color={hasLog ? 'primary.500' : 'black38'} />
            <UIText size={12} weight="semiBold" color="black60">
              {times}
            </UIText>
          </LuTouchableOpacity>
        )}
      </View>
    </View>
  )
}
