export { AuthLayout as default } from '@/shell/AuthLayout'
export { ErrorBoundary } from '@/shell/ErrorPanel'
