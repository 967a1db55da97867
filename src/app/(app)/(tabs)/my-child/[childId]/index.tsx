import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function MyChildDetailsPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="My child" />
    </AuthorityGuard>
  )
}
