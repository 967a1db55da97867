import { Slot } from 'expo-router'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function StudentsLayout() {
  return (
    <AuthorityGuard roleType="internal">
      <AuthorityGuard
        actions={['user.view.admin', 'user.view.teacher', 'user.view.parent', 'user.view.authorized_pickup']}
      >
        <Slot />
      </AuthorityGuard>
    </AuthorityGuard>
  )
}
