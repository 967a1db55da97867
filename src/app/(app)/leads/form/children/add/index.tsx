import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function LeadFormAddChildPage() {
  return <NotBuiltYet name="Add a child" />
}
