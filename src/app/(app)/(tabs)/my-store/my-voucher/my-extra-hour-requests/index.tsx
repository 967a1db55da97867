import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function MyExtraHourRequests() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="My extra hours" />
    </AuthorityGuard>
  )
}
