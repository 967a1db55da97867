import { lazyScreen } from '@/shell/lazyScreen'

export { ErrorBoundary } from '@/shell/ErrorPanel'

/** The address of payment links. */
export default lazyScreen(() => import('@/features/billing-store/PayScreen'))
