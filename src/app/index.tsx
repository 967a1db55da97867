export { IndexPage as default } from '@/shell/entry/IndexPage'
export { ErrorBoundary } from '@/shell/pages/ErrorPanel'
