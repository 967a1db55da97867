import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { lazyScreen } from '@/shell/lazyScreen'

const ParentProfileScreen = lazyScreen(() => import('@/features/administration/ParentProfileScreen'))

export default function MyProfilePage() {
  return (
    <AuthorityGuard roleType="external">
      <ParentProfileScreen />
    </AuthorityGuard>
  )
}
