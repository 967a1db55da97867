import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function EditRequestedEventFormPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Edit event request" />
    </AuthorityGuard>
  )
}
