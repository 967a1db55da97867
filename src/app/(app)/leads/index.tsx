import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function LeadsPage() {
  return <NotBuiltYet name="Leads and tours" />
}
