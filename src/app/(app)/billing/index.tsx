import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function BillingPage() {
  return <NotBuiltYet name="Billing" />
}
