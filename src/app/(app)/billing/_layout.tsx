import { Slot } from 'expo-router'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'
import { SlideIn } from '@/ui/layout/SlideIn'

export default function BillingLayout() {
  return (
    <AuthorityGuard roleType="internal">
      <AuthorityGuard actions={['bill.view']}>
        <SlideIn>
          <Slot />
        </SlideIn>
      </AuthorityGuard>
    </AuthorityGuard>
  )
}
