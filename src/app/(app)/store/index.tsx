import { lazyScreen } from '@/shell/pages/lazyScreen'

export default lazyScreen(() => import('@/features/billing-store/frame/StoreScreen'))
