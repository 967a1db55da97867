import { NotBuiltYet } from '@/shell/NotBuiltYet'

export { ErrorBoundary } from '@/shell/ErrorPanel'

export default function PayPage() {
  return <NotBuiltYet name="Payment" />
}
