import { toCome } from '@/shell/pages/NotBuiltYet'

export { ErrorBoundary } from '@/shell/pages/ErrorPanel'

export default toCome('Confirm your email')
