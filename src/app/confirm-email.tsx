import { NotBuiltYet } from '@/shell/NotBuiltYet'

export { ErrorBoundary } from '@/shell/ErrorPanel'

export default function GetAppPage() {
  return <NotBuiltYet name="Confirm your email" />
}
