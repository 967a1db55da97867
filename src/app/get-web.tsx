export { GetWebPage as default } from '@/shell/entry/GetWebPage'
export { ErrorBoundary } from '@/shell/pages/ErrorPanel'
