import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { lazyScreen } from '@/shell/lazyScreen'

const PasswordSettings = lazyScreen(() => import('@/features/administration/PasswordSettings'))

export default function ChangePasswordPage() {
  return (
    <AuthorityGuard roleType="external">
      <PasswordSettings />
    </AuthorityGuard>
  )
}
