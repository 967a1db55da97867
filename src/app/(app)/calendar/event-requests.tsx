import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function EventRequestsPage() {
  return (
    <AuthorityGuard actions={['calendar.event.update']}>
      <NotBuiltYet name="Event requests" />
    </AuthorityGuard>
  )
}
