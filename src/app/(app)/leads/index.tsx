import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function LeadsPage() {
  return <NotBuiltYet name="Leads and tours" />
}
