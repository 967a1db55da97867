import { Slot } from 'expo-router'
import { AuthorityGuard } from '@/shell/AuthorityGuard'

export default function TabsLayout() {
  return (
    <AuthorityGuard roleType="external">
      <Slot />
    </AuthorityGuard>
  )
}
