import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function LeadFormChildSchedules() {
  return <NotBuiltYet name="Schedule of the child" />
}
