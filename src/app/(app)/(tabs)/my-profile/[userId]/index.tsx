import { lazyScreen } from '@/shell/pages/lazyScreen'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

const ParentProfileScreen = lazyScreen(() => import('@/features/administration/ParentProfileScreen'))

export default function MyProfilePage() {
  return (
    <AuthorityGuard roleType="external">
      <ParentProfileScreen />
    </AuthorityGuard>
  )
}
