import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function UamPickupsPage() {
  return (
    <AuthorityGuard roleType="internal" actions={['user.view.authorized_pickup']}>
      <NotBuiltYet name="Authorized pickups" />
    </AuthorityGuard>
  )
}
