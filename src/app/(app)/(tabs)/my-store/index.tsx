import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function BillingPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Store" />
    </AuthorityGuard>
  )
}
