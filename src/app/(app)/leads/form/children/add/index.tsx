import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function LeadFormAddChildPage() {
  return <NotBuiltYet name="Add a child" />
}
