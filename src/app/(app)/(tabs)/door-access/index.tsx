import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { lazyScreen } from '@/shell/lazyScreen'

const DoorAccessScreen = lazyScreen(() => import('@/features/attendance/DoorAccessScreen'))

export default function DoorAccessPage() {
  return (
    <AuthorityGuard roleType="external">
      <DoorAccessScreen />
    </AuthorityGuard>
  )
}
