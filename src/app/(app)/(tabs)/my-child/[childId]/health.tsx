import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function MyChildDetailsHealthPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Health" />
    </AuthorityGuard>
  )
}
