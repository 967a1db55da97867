import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function PricingPage() {
  return <NotBuiltYet name="Pricing" />
}
