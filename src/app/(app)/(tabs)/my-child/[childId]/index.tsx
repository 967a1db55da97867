import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { lazyScreen } from '@/shell/lazyScreen'

const MyChildProfileScreen = lazyScreen(() => import('@/features/children/MyChildProfileScreen'))

export default function MyChildDetailsPage() {
  return (
    <AuthorityGuard roleType="external">
      <MyChildProfileScreen />
    </AuthorityGuard>
  )
}
