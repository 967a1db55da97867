import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function MyExtraHourRequests() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="My extra hours" />
    </AuthorityGuard>
  )
}
