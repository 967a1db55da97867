import { lazyScreen } from '@/shell/pages/lazyScreen'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

const LeaveManagementScreen = lazyScreen(() => import('@/features/attendance/leaves/LeaveManagementScreen'))

export default function AttendanceLeavesPage() {
  return (
    <AuthorityGuard actions={['attendance.leave.view']}>
      <LeaveManagementScreen />
    </AuthorityGuard>
  )
}
