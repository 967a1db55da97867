import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function LeadFormChildrenPage() {
  return <NotBuiltYet name="Children" />
}
