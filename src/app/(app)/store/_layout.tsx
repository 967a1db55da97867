import { Slot } from 'expo-router'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function StoreLayout() {
  return (
    <AuthorityGuard roleType="internal">
      <Slot />
    </AuthorityGuard>
  )
}
