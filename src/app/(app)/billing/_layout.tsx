import { Slot } from 'expo-router'
import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { SlideIn } from '@/ui/SlideIn'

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
