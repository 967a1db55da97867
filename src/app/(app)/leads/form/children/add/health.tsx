import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function LeadFormChildHealthPage() {
  return <NotBuiltYet name="Health of the child" />
}
