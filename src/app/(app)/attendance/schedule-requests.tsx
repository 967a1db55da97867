import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function ScheduleRequestsPage() {
  return (
    <AuthorityGuard actions={['scheduler.change_requests.view']}>
      <NotBuiltYet name="Schedule requests" />
    </AuthorityGuard>
  )
}
