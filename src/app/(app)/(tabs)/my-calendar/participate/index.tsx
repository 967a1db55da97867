import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function CalendarParticipatePage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Participate" />
    </AuthorityGuard>
  )
}
