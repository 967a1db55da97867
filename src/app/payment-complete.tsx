import { lazyScreen } from '@/shell/pages/lazyScreen'

export { ErrorBoundary } from '@/shell/pages/ErrorPanel'

/** The address to which the provider of payments returns. */
export default lazyScreen(() => import('@/features/billing-store/payments/PaymentCompleteScreen'))
