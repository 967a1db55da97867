import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function RequestEventFormPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Request an event" />
    </AuthorityGuard>
  )
}
