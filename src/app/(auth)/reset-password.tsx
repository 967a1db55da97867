import { lazyScreen } from '@/shell/pages/lazyScreen'

export default lazyScreen(() => import('@/shell/entry/ResetPasswordScreen'))
