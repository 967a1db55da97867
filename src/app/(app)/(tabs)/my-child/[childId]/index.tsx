import { lazyScreen } from '@/shell/pages/lazyScreen'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

const MyChildProfileScreen = lazyScreen(() => import('@/features/children/family/MyChildProfileScreen'))

export default function MyChildDetailsPage() {
  return (
    <AuthorityGuard roleType="external">
      <MyChildProfileScreen />
    </AuthorityGuard>
  )
}
