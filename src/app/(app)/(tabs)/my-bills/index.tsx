import { lazyScreen } from '@/shell/pages/lazyScreen'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

const ParentBillingScreen = lazyScreen(() => import('@/features/billing-store/ParentBillingScreen'))

export default function BillingPage() {
  return (
    <AuthorityGuard roleType="external">
      <ParentBillingScreen />
    </AuthorityGuard>
  )
}
