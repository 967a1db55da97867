import { dialogs } from '@/features/dialogs'
import { lazyScreen } from '@/shell/pages/lazyScreen'

export { ErrorBoundary } from '@/shell/pages/ErrorPanel'

const AppArea = lazyScreen(() => import('@/shell/frame/AppArea'))

const AppAreaLayout = () => <AppArea dialogs={dialogs} />
AppAreaLayout.preload = AppArea.preload

export default AppAreaLayout
