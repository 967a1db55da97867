import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export { ErrorBoundary } from '@/shell/pages/ErrorPanel'

export default function GetAppPage() {
  return <NotBuiltYet name="Confirm your email" />
}
