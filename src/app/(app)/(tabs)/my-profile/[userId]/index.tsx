import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function MyProfilePage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="My profile" />
    </AuthorityGuard>
  )
}
