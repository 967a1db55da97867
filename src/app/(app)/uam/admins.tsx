import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function UamAdminsPage() {
  return (
    <AuthorityGuard roleType="internal" actions={['user.view.admin']}>
      <NotBuiltYet name="Admins" />
    </AuthorityGuard>
  )
}
