import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function LeadFormParentSecondPage() {
  return <NotBuiltYet name="Second parent" />
}
