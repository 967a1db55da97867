import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { lazyScreen } from '@/shell/lazyScreen'

const ParentBillingScreen = lazyScreen(() => import('@/features/billing-store/ParentBillingScreen'))

export default function BillingPage() {
  return (
    <AuthorityGuard roleType="external">
      <ParentBillingScreen />
    </AuthorityGuard>
  )
}
