export { ErrorBoundary } from '@/shell/ErrorPanel'
export { IndexPage as default } from '@/shell/IndexPage'
