import { Slot } from 'expo-router'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function BillingLayout() {
  return (
    <AuthorityGuard roleType="internal" actions={['lead.view', 'tour.view']}>
      <Slot />
    </AuthorityGuard>
  )
}
