import { Slot } from 'expo-router'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function GroupsLayout() {
  return (
    <AuthorityGuard roleType="internal" actions={['group.view']}>
      <Slot />
    </AuthorityGuard>
  )
}
