import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function PricingPage() {
  return <NotBuiltYet name="Pricing" />
}
