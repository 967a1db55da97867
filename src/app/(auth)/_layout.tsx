export { AuthLayout as default } from '@/shell/entry/AuthLayout'
export { ErrorBoundary } from '@/shell/pages/ErrorPanel'
