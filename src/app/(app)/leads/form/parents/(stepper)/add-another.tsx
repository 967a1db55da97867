import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function LeadFormParentSecondPage() {
  return <NotBuiltYet name="Second parent" />
}
