import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function UamTeachersPage() {
  return (
    <AuthorityGuard roleType="internal" actions={['user.view.teacher']}>
      <NotBuiltYet name="Teachers" />
    </AuthorityGuard>
  )
}
