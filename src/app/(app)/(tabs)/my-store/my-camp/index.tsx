import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function MyChildDetailsGeneralPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Camps" />
    </AuthorityGuard>
  )
}
