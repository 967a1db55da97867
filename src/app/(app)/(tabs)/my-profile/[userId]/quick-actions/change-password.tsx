import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function ChangePasswordPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Change password" />
    </AuthorityGuard>
  )
}
