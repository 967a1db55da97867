import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function PaymentPage() {
  return <NotBuiltYet name="Waiting-list payment" />
}
