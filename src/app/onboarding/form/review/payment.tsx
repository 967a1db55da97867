import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function PaymentPage() {
  return <NotBuiltYet name="Waiting-list payment" />
}
