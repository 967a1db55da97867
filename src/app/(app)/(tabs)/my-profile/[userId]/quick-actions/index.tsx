import { lazyScreen } from '@/shell/pages/lazyScreen'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

const ProfileSettings = lazyScreen(() => import('@/features/administration/ProfileSettings'))

export default function QuickActionsPage() {
  return (
    <AuthorityGuard roleType="external">
      <ProfileSettings />
    </AuthorityGuard>
  )
}
