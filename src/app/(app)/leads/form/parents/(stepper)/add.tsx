import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function LeadFormParentPage() {
  return <NotBuiltYet name="Parent" />
}
