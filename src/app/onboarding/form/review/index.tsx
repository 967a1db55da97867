import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function PaymentReviewPage() {
  return <NotBuiltYet name="Review" />
}
