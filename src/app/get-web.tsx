export { ErrorBoundary } from '@/shell/ErrorPanel'
export { GetWebPage as default } from '@/shell/GetWebPage'
