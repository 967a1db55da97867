import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function LeadFormPage() {
  return <NotBuiltYet name="Registration form" />
}
