import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function DoorAccessPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Sign in/out" />
    </AuthorityGuard>
  )
}
