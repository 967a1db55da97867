import logIn from 'lucide/dist/esm/icons/log-in.mjs'
import logOut from 'lucide/dist/esm/icons/log-out.mjs'
import { memo, useState } from 'react'
import { View } from 'react-native'
import type { Attendance, SignedBy } from '@/core/api/attendance'
import type { Student } from '@/core/api/children'
import { translate } from '@/core/texts/translate'
import { fullName } from '@/core/utils/fullName'
import { AttendanceLogModal } from '@/features/attendance/parts/AttendanceLog'
import { LuButton } from '@/ui/basics/LuButton'
import { UIInfoCard } from '@/ui/notes/UIInfoCard'
import { themed } from '@/ui/theme/theme'
import { ChildToSign } from './ChildToSign'
import { useSigning } from './useSigning'

type DoorAccessSignInSignOutCardProps = {
  child: Student
  /** The child's day; absent when nobody expects the child today. */
  record?: Attendance
  by: SignedBy
  isRefreshing: boolean
  onSigned: (childId: string) => void
}

const useStyles = themed(theme => ({
  card: {
    gap: theme.space(4),
    padding: theme.space(4),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
  },
}))

/** One child at the door, and the button that signs it in or out. */
export const DoorAccessSignInSignOutCard = memo(function DoorAccessSignInSignOutCard({
  child,
  record,
  by,
  isRefreshing,
  onSigned,
}: DoorAccessSignInSignOutCardProps) {
  const styles = useStyles()
  const [isLogOpen, setLogOpen] = useState(false)
  const { isLeaving, isBusy, isOff, sign } = useSigning({ childId: child._id, record, by, isRefreshing, onSigned })
  const action = translate(isLeaving ? 'BTN_SIGN_OUT' : 'BTN_SIGN_IN')
  return (
    <View role="listitem" style={styles.card}>
      <ChildToSign child={child} record={record} onOpenLog={() => setLogOpen(true)} avatarSize="xl" nameLength={20} />
      {record ? (
        <LuButton
          aria-disabled={isOff}
          aria-label={`${action} ${fullName(child.basic_profile)}`}
          backgroundColor={isLeaving ? 'primary.700' : 'success.500'}
          LeftIconName={isLeaving ? logOut : logIn}
          isLoading={isBusy}
          onPress={sign}
        >
          {action}
        </LuButton>
      ) : (
        <UIInfoCard info="HINT_CHILD_NOT_SCHEDULED" />
      )}
      {record && isLogOpen && (
        <AttendanceLogModal attendanceData={record} student={record.student} onClose={() => setLogOpen(false)} />
      )}
    </View>
  )
})
