import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function MyExtraDayRequests() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="My extra days" />
    </AuthorityGuard>
  )
}
