import { Slot } from 'expo-router'
import { AuthorityGuard } from '@/shell/AuthorityGuard'

export default function BillingLayout() {
  return (
    <AuthorityGuard roleType="internal">
      <AuthorityGuard actions={['bill.view']}>
        <Slot />
      </AuthorityGuard>
    </AuthorityGuard>
  )
}
