import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function MyChildDetailsGeneralPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Vouchers" />
    </AuthorityGuard>
  )
}
