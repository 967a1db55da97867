import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function RequestEventFormPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Request an event" />
    </AuthorityGuard>
  )
}
