import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function LeadFormChildHealthPage() {
  return <NotBuiltYet name="Health of the child" />
}
