import { lazyScreen } from '@/shell/pages/lazyScreen'

export { ErrorBoundary } from '@/shell/pages/ErrorPanel'

export default lazyScreen(() => import('@/features/lounge/files/ViewAssetScreen'))
