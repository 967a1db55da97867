import { lazyScreen } from '@/shell/pages/lazyScreen'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

const ChildAttendance = lazyScreen(() => import('@/features/attendance/family/ChildAttendance'))

export default function MyChildDetailsAttendance() {
  return (
    <AuthorityGuard roleType="external">
      <ChildAttendance />
    </AuthorityGuard>
  )
}
