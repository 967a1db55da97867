import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function EditRequestedEventFormPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Edit event request" />
    </AuthorityGuard>
  )
}
