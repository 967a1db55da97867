import { Slot } from 'expo-router'
import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { SlideIn } from '@/ui/SlideIn'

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
