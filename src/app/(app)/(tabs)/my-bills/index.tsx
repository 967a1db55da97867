import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function BillingPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="My bills" />
    </AuthorityGuard>
  )
}
