import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function CalendarPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="My calendar" />
    </AuthorityGuard>
  )
}
