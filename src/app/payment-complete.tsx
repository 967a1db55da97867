import { lazyScreen } from '@/shell/lazyScreen'

export { ErrorBoundary } from '@/shell/ErrorPanel'

/** The address to which the provider of payments returns. */
export default lazyScreen(() => import('@/features/billing-store/PaymentCompleteScreen'))
