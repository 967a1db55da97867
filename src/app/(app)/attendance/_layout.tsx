import { Slot } from 'expo-router'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'
import { SlideIn } from '@/ui/layout/SlideIn'

export default function AttendanceLayout() {
  return (
    <AuthorityGuard roleType="internal">
      <AuthorityGuard actions={['attendance.view', 'attendance.report', 'attendance.leave.view']}>
        <SlideIn>
          <Slot />
        </SlideIn>
      </AuthorityGuard>
    </AuthorityGuard>
  )
}
