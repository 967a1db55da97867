import { lazyScreen } from '@/shell/pages/lazyScreen'

export { ErrorBoundary } from '@/shell/pages/ErrorPanel'

export default lazyScreen(() => import('@/shell/frame/AppArea'))
