import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function LeadFormParentStatusPage() {
  return <NotBuiltYet name="Marital status" />
}
