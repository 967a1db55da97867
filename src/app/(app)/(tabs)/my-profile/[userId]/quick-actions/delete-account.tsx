import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function DeleteAccountPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Delete account" />
    </AuthorityGuard>
  )
}
