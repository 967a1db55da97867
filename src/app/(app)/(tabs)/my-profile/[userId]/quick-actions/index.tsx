import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function QuickActionsPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Quick actions" />
    </AuthorityGuard>
  )
}
