import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function MyChildDetailsHealthPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Meals" />
    </AuthorityGuard>
  )
}
