import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function UamParentsPage() {
  return (
    <AuthorityGuard roleType="internal" actions={['user.view.parent']}>
      <NotBuiltYet name="Parents" />
    </AuthorityGuard>
  )
}
