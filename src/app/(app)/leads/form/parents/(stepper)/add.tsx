import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function LeadFormParentPage() {
  return <NotBuiltYet name="Parent" />
}
