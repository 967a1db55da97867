import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function UamAdminsPage() {
  return (
    <AuthorityGuard roleType="internal" actions={['user.view.admin']}>
      <NotBuiltYet name="Admins" />
    </AuthorityGuard>
  )
}
