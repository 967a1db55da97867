import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function ScheduleRequestsPage() {
  return (
    <AuthorityGuard actions={['scheduler.change_requests.view']}>
      <NotBuiltYet name="Schedule requests" />
    </AuthorityGuard>
  )
}
