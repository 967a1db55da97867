import { NotBuiltYet } from '@/shell/NotBuiltYet'

export { ErrorBoundary } from '@/shell/ErrorPanel'

export default function PaymentCompletePage() {
  return <NotBuiltYet name="Payment complete" />
}
