import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function CalendarParticipatePage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Participate" />
    </AuthorityGuard>
  )
}
