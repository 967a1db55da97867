import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function LeadFormChildrenPage() {
  return <NotBuiltYet name="Children" />
}
