import { lazyScreen } from '@/shell/lazyScreen'

export { ErrorBoundary } from '@/shell/ErrorPanel'

export default lazyScreen(() => import('@/shell/AppArea'))
