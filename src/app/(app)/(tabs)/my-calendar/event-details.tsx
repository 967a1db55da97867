import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function EventDetailPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Event details" />
    </AuthorityGuard>
  )
}
