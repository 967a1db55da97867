import { lazyScreen } from '@/shell/pages/lazyScreen'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

const PasswordSettings = lazyScreen(() => import('@/features/administration/PasswordSettings'))

export default function ChangePasswordPage() {
  return (
    <AuthorityGuard roleType="external">
      <PasswordSettings />
    </AuthorityGuard>
  )
}
