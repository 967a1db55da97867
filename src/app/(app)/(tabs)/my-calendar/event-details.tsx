import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function EventDetailPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Event details" />
    </AuthorityGuard>
  )
}
