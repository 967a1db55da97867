import { Redirect } from 'expo-router'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { AttendanceListing } from './AttendanceListing'

/** The staff's live dashboard of who is in. Whoever looks after the leaves alone finds those. */
export default function AttendanceScreen() {
  const { currentUserHasPermission: may } = useUserAuthority()
  const seesLeavesOnly = !may(['attendance.view']) && may(['attendance.leave.view'])
  return seesLeavesOnly ? <Redirect href="/attendance/leaves" /> : <AttendanceListing />
}
