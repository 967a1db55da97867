import notExpected from 'lucide/dist/esm/icons/circle-slash-2.mjs'
import logIn from 'lucide/dist/esm/icons/log-in.mjs'
import logOut from 'lucide/dist/esm/icons/log-out.mjs'
import { ActivityIndicator, View } from 'react-native'
import type { Attendance } from '@/core/api/attendance'
import type { Student } from '@/core/api/children'
import { translate } from '@/core/texts/translate'
import { fullName } from '@/core/utils/fullName'
import { ChildToSign } from '@/features/attendance/door/ChildToSign'
import { useSigning } from '@/features/attendance/door/useSigning'
import { disabledInPlace } from '@/ui/basics/disabledInPlace'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { useMdMediaQuery } from '@/ui/theme/responsive'
import { themed, useTheme } from '@/ui/theme/theme'

type ChildAttendanceSignCardProps = {
  child: Student
  /** The child's day; absent when nobody expects the child today. */
  childAttendanceData?: Attendance
  /** The PIN of whoever stands at the kiosk. */
  code: string
  attendanceDataLoading: boolean
  setAttendanceLogModalData: (record: Attendance) => void
}

const useStyles = themed(theme => ({
  card: {
    flexDirection: 'row',
    gap: theme.space(3),
    minHeight: 144,
    padding: theme.space(3),
    borderWidth: 1,
    borderRadius: theme.radius.md,
    borderColor: theme.color('black12'),
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
  },
  child: { flex: 1, justifyContent: 'center', gap: theme.space(2) },
  tile: { alignItems: 'center', justifyContent: 'center', gap: theme.space(2), borderRadius: theme.radius.sm },
  disc: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.sm,
  },
}))

const looks = {
  BTN_SIGN_IN: { icon: logIn, ground: 'success.100', color: 'success.600' },
  BTN_SIGN_OUT: { icon: logOut, ground: 'primary.50', color: 'primary.800' },
} as const

/** One child at the kiosk, beside the button that signs it in or out. */
export function ChildAttendanceSignCard({
  child,
  childAttendanceData: record,
  code,
  attendanceDataLoading,
  setAttendanceLogModalData,
}: ChildAttendanceSignCardProps) {
  const theme = useTheme()
  const styles = useStyles()
  const isWide = useMdMediaQuery()
  const { isLeaving, isBusy, isOff, sign } = useSigning({
    childId: child._id,
    record,
    by: { attendance_pin_code: code },
    isRefreshing: attendanceDataLoading,
  })
  const isWaiting = isBusy || attendanceDataLoading
  const label = isLeaving ? 'BTN_SIGN_OUT' : 'BTN_SIGN_IN'
  const { icon, ground, color } = looks[label]
  const width = isWide ? 128 : 96

  return (
    <View style={styles.card}>
      <View style={styles.child}>
        <ChildToSign
          child={child}
          record={record}
          onOpenLog={setAttendanceLogModalData}
          avatarSize={isWide ? 'lg' : 'md'}
          nameLength={50}
        />
        {!record && <UIText text="HINT_CHILD_NOT_SCHEDULED" size={12} color="black60" />}
      </View>
      {record ? (
        <LuTouchableOpacity
          aria-label={`${translate(label)} ${fullName(child.basic_profile)}`}
          aria-busy={isWaiting}
          {...disabledInPlace(isWaiting || isOff)}
          onPress={isWaiting ? undefined : sign}
          style={[
            styles.tile,
            { width, backgroundColor: theme.color(ground) },
            isOff && !isWaiting && { opacity: 0.48 },
          ]}
        >
          <View style={[styles.disc, { backgroundColor: theme.color(color) }]}>
            {isWaiting ? (
              <ActivityIndicator size="small" color="white" />
            ) : (
              <LuIcon name={icon} size={18} color="white" />
            )}
          </View>
          <UIText text={label} weight="semiBold" color={color} style={{ textTransform: 'uppercase' }} />
        </LuTouchableOpacity>
      ) : (
        <View style={[styles.tile, { width, backgroundColor: theme.color('gray.50') }]}>
          <LuIcon name={notExpected} size={24} color="primary.500" />
        </View>
      )}
    </View>
  )
}
