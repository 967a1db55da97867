import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { lazyScreen } from '@/shell/lazyScreen'

const LeaveManagementScreen = lazyScreen(() => import('@/features/attendance/LeaveManagementScreen'))

export default function AttendanceLeavesPage() {
  return (
    <AuthorityGuard actions={['attendance.leave.view']}>
      <LeaveManagementScreen />
    </AuthorityGuard>
  )
}
