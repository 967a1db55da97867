import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { lazyScreen } from '@/shell/lazyScreen'

const ChildAttendance = lazyScreen(() => import('@/features/attendance/ChildAttendance'))

export default function MyChildDetailsAttendance() {
  return (
    <AuthorityGuard roleType="external">
      <ChildAttendance />
    </AuthorityGuard>
  )
}
