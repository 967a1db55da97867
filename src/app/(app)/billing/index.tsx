import { lazyScreen } from '@/shell/lazyScreen'

export default lazyScreen(() => import('@/features/billing-store/BillingScreen'))
