import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function UamPickupsPage() {
  return (
    <AuthorityGuard roleType="internal" actions={['user.view.authorized_pickup']}>
      <NotBuiltYet name="Authorized pickups" />
    </AuthorityGuard>
  )
}
