import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function LeadFormPage() {
  return <NotBuiltYet name="Registration form" />
}
