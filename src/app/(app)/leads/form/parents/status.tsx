import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function LeadFormParentStatusPage() {
  return <NotBuiltYet name="Marital status" />
}
