import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function UamTeachersPage() {
  return (
    <AuthorityGuard roleType="internal" actions={['user.view.teacher']}>
      <NotBuiltYet name="Teachers" />
    </AuthorityGuard>
  )
}
