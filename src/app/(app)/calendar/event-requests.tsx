import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function EventRequestsPage() {
  return (
    <AuthorityGuard actions={['calendar.event.update']}>
      <NotBuiltYet name="Event requests" />
    </AuthorityGuard>
  )
}
