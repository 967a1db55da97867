import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { lazyScreen } from '@/shell/lazyScreen'

const ProfileSettings = lazyScreen(() => import('@/features/administration/ProfileSettings'))

export default function QuickActionsPage() {
  return (
    <AuthorityGuard roleType="external">
      <ProfileSettings />
    </AuthorityGuard>
  )
}
