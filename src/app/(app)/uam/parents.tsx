import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function UamParentsPage() {
  return (
    <AuthorityGuard roleType="internal" actions={['user.view.parent']}>
      <NotBuiltYet name="Parents" />
    </AuthorityGuard>
  )
}
