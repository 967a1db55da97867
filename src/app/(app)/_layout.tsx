import { dialogs } from '@/features/dialogs'
import { lazyScreen } from '@/shell/pages/lazyScreen'

export { ErrorBoundary } from '@/shell/pages/ErrorPanel'

const AppArea = lazyScreen(() => import('@/shell/frame/AppArea'))

export default () => <AppArea dialogs={dialogs} />
