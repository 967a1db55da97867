import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function PaymentReviewPage() {
  return <NotBuiltYet name="Review" />
}
