import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function CalendarPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="My calendar" />
    </AuthorityGuard>
  )
}
