import { lazyScreen } from '@/shell/pages/lazyScreen'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

const DoorAccessScreen = lazyScreen(() => import('@/features/attendance/door/DoorAccessScreen'))

export default function DoorAccessPage() {
  return (
    <AuthorityGuard roleType="external">
      <DoorAccessScreen />
    </AuthorityGuard>
  )
}
