import { guarded } from '@/shell/pages/guarded'
import { lazyScreen } from '@/shell/pages/lazyScreen'

export default guarded(
  lazyScreen(() => import('@/features/billing-store/vouchers/ParentVoucherScreen')),
  { roleType: 'external' },
)
