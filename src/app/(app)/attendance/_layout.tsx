import { Slot } from 'expo-router'
import { AuthorityGuard } from '@/shell/AuthorityGuard'

export default function AttendanceLayout() {
  return (
    <AuthorityGuard roleType="internal">
      <AuthorityGuard actions={['attendance.view', 'attendance.report', 'attendance.leave.view']}>
        <Slot />
      </AuthorityGuard>
    </AuthorityGuard>
  )
}
