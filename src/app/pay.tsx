import { lazyScreen } from '@/shell/pages/lazyScreen'

export { ErrorBoundary } from '@/shell/pages/ErrorPanel'

/** The address of payment links. */
export default lazyScreen(() => import('@/features/billing-store/payments/PayScreen'))
