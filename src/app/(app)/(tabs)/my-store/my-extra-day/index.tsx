import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function MyExtraDayPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Extra days" />
    </AuthorityGuard>
  )
}
