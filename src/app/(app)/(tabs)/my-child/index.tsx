import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function MyChildPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="My children" />
    </AuthorityGuard>
  )
}
