import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function MyExtraDayPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Extra days" />
    </AuthorityGuard>
  )
}
