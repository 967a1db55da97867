import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function LeadFormChildSchedules() {
  return <NotBuiltYet name="Schedule of the child" />
}
